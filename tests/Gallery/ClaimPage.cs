using Content;
using Runtime;

namespace Gallery;

/// <summary>A window with motions of its own: its prize breathes, jumps away when it is claimed, and is back when the window is shown again.</summary>
static class ClaimPage
{
    const string Prize = $"{WindowFrame.Panel}/prize", Chest = $"{Prize}/chest-gold", Button = $"{WindowFrame.Panel}/button";

    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var template = WindowFrame.Popup("claim");
        template.AddBackdrop();
        var panel = template.AddPanel();
        panel.AddRibbon("A chest for you!");
        panel.AddPrize("chest-gold", 260);
        panel.AddButton("Claim");
        template.Get<Animator>()!._controller = Motions();

        var window = template.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        var animator = window.Get<Animator>()!;
        animator.SetTrigger("Idle");
        window.GetInChildren<Button>()!.Clicked.Add(() => Claim(animator).Forget());
    });

    static AnimatorController Motions() => WindowMotions.OfPopups()
        .On("Idle", new AnimationClip("Idle").Scale(Prize, new(0, 1), new(0.5f, 1.08f), new(1, 1)).Loop(), when: AnimatorCondition.Ended)
        .On("Claim", new AnimationClip("Claim")
            .Move(Chest, new(0.15f, default), new(0.6f, new(0, 700, 0), Ease.InBack))
            .Stretch(Chest, new(0, Vector3.One), new(0.15f, new(1.2f, 0.8f, 1)), new(0.3f, new(0.85f, 1.2f, 1)))
            .Scale(Button, new(0, 1), new(0.15f, 0)));

    static async Task Claim(Animator animator)
    {
        animator.SetTrigger("Claim");
        await Frames.Seconds(0.8f, animator.Life);
        animator.SetTrigger("Hide");
        await Frames.Seconds(0.3f, animator.Life);
        animator.Object.SetActive(false);
        await Frames.Seconds(0.5f, animator.Life);
        animator.Object.SetActive(true);
        animator.SetTrigger("Idle");
    }
}
