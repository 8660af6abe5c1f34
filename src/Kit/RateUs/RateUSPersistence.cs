/*
 * Keeps the progress of each rating model under its own key, so id "a" is saved as "RateUS.a".
 */
namespace Kit;

public sealed class RateUSPersistence(string id) : Saveable<RateUSSave>
{
    public override string SaveID => "RateUS." + id;
}
