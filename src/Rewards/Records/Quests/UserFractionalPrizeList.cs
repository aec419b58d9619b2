namespace KyrraSDK;

/// <summary>The prize that the player wins by completing a chain of quests, and the progress so far.</summary>
public class UserFractionalPrizeList : ServerGetList<UserQuest>
{
    public string id = "";
    public ProductData product = new();
    public double order;
    public List<UserQuest> quests = [];
    public bool canClaim;

    [NonSerialized]
    public List<ServerDataBaseClass> bufferingData = [];

    public string questImageUrl => product.questImageUrl;

    public UserQuest? currentQuest => quests.Find(static quest => quest.active);

    /// <summary>The one-based index of the active quest; -1 when no quest is active.</summary>
    public int currentQuestIndex => currentQuest is { } quest ? quests.IndexOf(quest) + 1 : -1;

    public override string GetRequestURL() => "userFractionalPrizes";

    public override List<UserQuest> GetList() => quests;

    /// <summary>0 onboarding, 1 quest in progress, 2 quest completed, 3 prize can be claimed, 4 all done.</summary>
    public override int Get_State() =>
        Get_PrizeQuestComplete() ? 4
        : Get_OnboardingNotComplete() ? 0
        : canClaim ? 3
        : Get_CurrentMissionComplete() ? 2
        : 1;

    /// <summary>Whether all quests are done, which the platform reports as a record without a prize or quests.</summary>
    public bool Get_PrizeQuestComplete() => order == 0 && id.Length == 0 && quests.Count == 0;

    public bool Get_OnboardingNotComplete() => order == 0 && quests is [{ completed: false, active: true }, ..];

    public bool Get_OnboaringComplete() => !Get_OnboardingNotComplete();

    public bool Get_CurrentMissionComplete() => currentQuest is { completed: true };

    public bool Get_ShowTopSection() => Get_State() is 1 or 2;

    public bool Get_CanClaim() => canClaim;

    public bool ShouldPlayParticles() => Get_State() is 3 or 4;

    public string Get_MissionCompleteString() => $"Mission {currentQuestIndex} Completed";

    public string Get_UnlockNextMissionButtonString() => $"Unlock Quest {currentQuestIndex + 1}";

    public float Get_QuestsCompleteNumber() => quests.Count(static quest => quest.completed);

    public string Get_QuestProgressString() => $"{Get_QuestsCompleteNumber()}/{quests.Count} missions complete";

    public float Get_QuestProgressPercentage() => Get_QuestsCompleteNumber() / quests.Count;

    public string Get_QuestRewardName() => product.name;

    public string Get_UserEmail() => UserDataManager.GetCurrentData<User>()?.Get_ActiveEmail() ?? "";

    public string Get_AlreadySentCompleteText() => CompletionText("We will send");

    public string Get_PrizeQuestCompleteText() => CompletionText("We have sent");

    public void AssignCardImage(RawImage rawImage)
    {
        EngineLog.Info("Assigning Raw Image from " + questImageUrl);
        Assign_QuestImage(rawImage);
    }

    public void Assign_QuestImage(RawImage rawImage) => AssignTextureToRawImage(questImageUrl, rawImage);

    public Void UnlockNextQuest()
    {
        Buffer();
        UserDataManager.Put(new UnlockNextQuest_Put(), LogResponse("Unlock Next Quest"));
        return Void.ReturnValue;
    }

    /// <summary>Claims the prize. Sends nothing when there are no quests, because the prize's id comes from the first quest.</summary>
    public Void ClaimFractionalPrize()
    {
        Buffer();
        if (quests.Count > 0)
            UserDataManager.Post(new ClaimFractionalPrize_Post(this), LogResponse("Cliam Fractional Prize"));
        return Void.ReturnValue;
    }

    private string CompletionText(string sending) =>
        $"You've completed all tasks!\r\n\r\n{sending} instructions to your email, {Get_UserEmail()}, "
        + "to inform you on how to redeem your reward. \r\n\r\n"
        + "Stay tuned and play regularly to know when we publish a new quest.";
}
