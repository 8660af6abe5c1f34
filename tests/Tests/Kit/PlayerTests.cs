/*
 * Runs the player identity, deep link and avatar code against local services inside a TestKit. The
 * kit's callback prepares the app at a start and runs again on Restart, so variables it captures
 * can change what the next start finds. The services are read through static members, so a test
 * first starts a kit, lets the app run where calls are pending, and only then looks. A restart
 * checks what was stored, as opposed to what was merely in memory.
 */
using Kit;
using Services;

namespace Tests;

public class PlayerTests
{
    /// <summary>
    /// The first test finds the prefix again at the head of the player's tag.
    /// </summary>
    const string Settings = """{"qvoPlayerIdentityConfig": {"playerTagPrefix": "SCREW"}, "qvoDeepLinkConfig": {"smartLinkId": "friends"}}""";

    /// <summary>
    /// Signs in before prepare runs, so whatever prepare sets up meets a player with an account.
    /// The app then runs on, because the identity is fetched by calls that need time to finish.
    /// </summary>
    static TestKit SignedIn(Action? prepare = null)
    {
        var kit = new TestKit(Settings, _ =>
        {
            App.Current.Await(LocalAccount.Current.SignIn());
            prepare?.Invoke();
        });
        LetServerAnswer(kit);
        return kit;
    }

    static void LetServerAnswer(TestKit kit) => kit.App.Run(1f);

    [Fact]
    public void The_server_knows_a_player_by_tag_name_and_picture()
    {
        using var kit = SignedIn();
        // Both are taken before the renaming: the tag must outlive it and the restart, the name
        // must not.
        var (tag, name) = (PlayerIdentityService.PlayerTag!, PlayerIdentityService.DisplayName);
        Assert.StartsWith("SCREW", tag);
        Assert.True(PlayerIdentityService.IsNewPlayer);

        // Each change answers with a pair of success and message; the message is null on success.
        Assert.Equal((true, null), kit.App.Await(PlayerIdentityService.RegenerateNameAsync()));
        Assert.NotEqual(name, PlayerIdentityService.DisplayName);
        Assert.Equal((true, null), kit.App.Await(PlayerIdentityService.SetProfileAsync("Mia", "3")));
        Assert.Equal("Mia", kit.App.Await(PlayerIdentityService.SearchByPlayerTagAsync(tag)).Player!.DisplayName);
        Assert.False(kit.App.Await(PlayerIdentityService.SearchByPlayerTagAsync("nobody")).Found);

        // The refused change must leave nothing behind: after the restart the player is still Mia
        // with picture 3, not Leo with 4.
        LocalFunctions.Current.Failure = "The server rests.";
        Assert.Equal((false, "The server rests."), kit.App.Await(PlayerIdentityService.SetProfileAsync("Leo", "4")));
        kit.Restart();
        LetServerAnswer(kit);

        Assert.Equal((tag, "Mia", "3", false),
            (PlayerIdentityService.PlayerTag, PlayerIdentityService.DisplayName, PlayerIdentityService.AvatarId, PlayerIdentityService.IsNewPlayer));
    }

    /// <summary>
    /// A failing SetAvatarPool leaves no tag, while a failing GetProfile comes when the tag is
    /// already known. So a tag alone doesn't prove a usable identity; IsInitialized does, and
    /// changes are refused without it.
    /// </summary>
    [Theory]
    [InlineData("SetAvatarPool", false)]
    [InlineData("GetProfile", true)]
    public void The_kit_starts_without_an_identity_when_the_server_fails(string step, bool hasTag)
    {
        // The failure is an ordinary answer with an error field, not an exception, and is in place
        // before the kit starts.
        using var kit = SignedIn(() => LocalFunctions.Current.Add($"VireoCore/{step}", _ => new { error = "full" }));

        Assert.False(PlayerIdentityService.IsInitialized);
        Assert.Equal(hasTag, PlayerIdentityService.PlayerTag != null);
        Assert.Equal((false, "Not initialized"), kit.App.Await(PlayerIdentityService.SetProfileAsync("Mia", "3")));
    }

    [Fact]
    public void Nobody_shares_an_identity_with_all_others_who_have_no_account()
    {
        // Nobody signs in here. The function throws if it is called, so a request made without an
        // account could show up in kit.Errors.
        using var kit = new TestKit(Settings, _ => LocalFunctions.Current.Add("VireoCore/SetAvatarPool", _ => throw new InvalidOperationException("asked")));
        LetServerAnswer(kit);

        Assert.Null(PlayerIdentityService.PlayerTag);
        Assert.Empty(kit.Errors);
    }

    [Fact]
    public void An_invited_player_has_an_inviter_until_the_game_has_thanked_them()
    {
        string? link = null;
        // The friend's kit is gone before the player's starts; only the text of the link passes
        // from one to the other.
        using (var friend = new TestKit(Settings))
        {
            DeepLinkService.GenerateInviteLink("mia", made => link = made);
            Assert.True(friend.App.RunUntil(() => link != null));
        }

        var told = new List<string>();
        string? clicked = null;
        using var kit = new TestKit(Settings, _ =>
        {
            // Read anew at each start: with link set to null further down, a later start no longer
            // supplies an install link.
            LocalInvites.Current.InstallLink ??= link;
            if (clicked != null)
                LocalInvites.Current.Open(clicked);
            DeepLinkService.InviteReceivedEvent += (inviter, source) => told.Add($"{inviter} by {source}");
            DeepLinkService.ConversionDataProcessedEvent += hasInvite => told.Add($"{hasInvite}");
        });
        Assert.True(kit.App.Await(DeepLinkService.WaitForConversionDataAsync()));
        // The order counts: the inviter is announced before the news that the conversion data is
        // processed.
        Assert.Equal(["mia by conversion", "True"], told);

        // The inviter's id stands readable in the link, so replacing it makes another friend's
        // link. Opened while the game runs, it puts leo in mia's place.
        LocalInvites.Current.Open(link!.Replace("mia", "leo"));
        var opened = link.Replace("mia", "ann");
        // The next start is no install.
        link = null;
        // Started without settings, the kit still knows leo, so the pending inviter is stored
        // until it is cleared.
        kit.Restart("{}");
        Assert.Equal("leo", DeepLinkService.GetPendingInviterId());
        DeepLinkService.ClearPendingInviter();
        Assert.False(DeepLinkService.HasPendingInvite());

        // The system starts the program with it.
        clicked = opened;
        kit.Restart();
        kit.App.Run(0.1f);
        Assert.Equal("ann", DeepLinkService.GetPendingInviterId());
    }

    /// <summary>
    /// An invitation needs the status Non-organic and an inviter. An empty inviterId gives way to
    /// lk_sub1, which is how the third case gets mia. Unreadable data still counts as received, or
    /// waiting for it would go on.
    /// </summary>
    [Theory]
    [InlineData("""{"lk_status": "Organic", "inviterId": "mia"}""", false, null)]
    [InlineData("""{"lk_status": "Non-organic"}""", false, null)]
    [InlineData("""{"lk_status": "Non-organic", "inviterId": "", "lk_sub1": "mia"}""", true, "mia")]
    [InlineData("no JSON", false, null)]
    public void Only_an_install_by_invitation_counts_as_one(string data, bool expected, string? inviter)
    {
        var invites = new ToldInvites();
        // Set before the kit starts, so that the deep link code subscribes to this object and Tell
        // reaches it.
        using var kit = new TestKit(Settings, _ => App.Current.SetState<IInvites>(invites));

        invites.Tell(data);

        Assert.Equal((true, expected, inviter), (DeepLinkService.HasReceivedConversionData, DeepLinkService.HasInviteData, DeepLinkService.GetPendingInviterId()));
    }

    [Fact]
    public void Waiting_for_links_and_news_ends()
    {
        // This object neither tells of an install nor finishes a link, so both waits have to end
        // by themselves. The link's wait must be over no later than the other one, since nothing
        // runs the app between the two checks.
        using var kit = new TestKit(Settings, _ => App.Current.SetState<IInvites>(new ToldInvites()));
        var links = new List<string?>();
        DeepLinkService.GenerateInviteLink("mia", links.Add);

        Assert.False(kit.App.Await(DeepLinkService.WaitForConversionDataAsync()));
        Assert.Equal([null], links);
    }

    [Fact]
    public void Pictures_of_the_game_come_before_those_of_the_kit()
    {
        using var kit = new TestKit(pack: package =>
        {
            var (cat, dog) = (Picture("cat"), Picture("dog"));
            var bundle = package.Bundle("avatars");
            bundle.Add("own", new AvatarListProvider { _orderedIds = [new("cat", cat), new("dog", dog)] }, AvatarListProvider.USER_PATH);
            bundle.Add("builtin", new AvatarListProvider { _orderedIds = [new("old-cat", cat)] }, AvatarListProvider.BUILTIN_PATH);
        });
        var avatars = AvatarListProvider.Instance;

        // Ids under USER_PATH come first, then those under BUILTIN_PATH, each list in its own
        // order.
        Assert.Equal(["cat", "dog", "old-cat"], avatars.GetOrderedAvatarIds());
        Assert.True(avatars.TryGetSprite("old-cat", out var sprite));
        // The cat picture belongs to both "cat" and "old-cat"; looking up its id gives the first
        // in that order.
        Assert.True(avatars.TryGetAvatarId(sprite, out var id));
        Assert.Equal("cat", id);
        Assert.False(avatars.TryGetSprite("", out _));
        Assert.False(avatars.TryGetAvatarId(null, out _));
    }

    static Sprite Picture(string name) => Sprite.Of(Texture.FromPng(name, 1, 1, []));

    /// <summary>Tells what a test says, and never makes a link.</summary>
    sealed class ToldInvites : IInvites
    {
        public event Action<string>? InstallTold;
        /// <summary>
        /// The empty accessors satisfy the interface and drop the subscribers, as these events are
        /// not raised here.
        /// </summary>
        public event Action<string>? InstallFailed { add { } remove { } }
        public event Action<string>? LinkOpened { add { } remove { } }
        public event Action<string>? LinkFailed { add { } remove { } }

        public string LinkTemplate { get; set; } = "";

        public void Open(string link) { }

        public void Tell(string data) => InstallTold?.Invoke(data);

        /// <summary>
        /// Nobody completes this source, so the task stays pending without failing.
        /// </summary>
        public Task<string> CreateLink(IReadOnlyDictionary<string, string> parameters) => new TaskCompletionSource<string>().Task;
    }
}
