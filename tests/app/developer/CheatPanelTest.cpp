#include "game/cove/MainMenuFixture.h"

#include "app/developer/autoplay/MainGameAutoCompleteConfig.h"
#include "app/developer/capture/GameScreenshotsMarkers.h"
#include "app/developer/cheats/CheatDialogController.h"
#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Toggle.h"
#include "game/advertising/Advertise.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/play/wheel/zones/CombineCharacterDataService.h"
#include "game/play/wheel/zones/WordWheelConfig.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/DebugPlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/controls/Dropdown.h"

// Tests changes by the panel that journeys cannot see.
namespace
{
class CheatPanelTest : public MainMenuFixture
{
protected:
    CheatPanelTest()
    {
        Get<DialogsManager>().ShowDialog<CheatDialogController>();
        Player.Run(1);
    }

    template <class T>
    T& Control(const std::string& row)
    {
        const Node* node = Player.Find("PageArea").FindNode(row);
        T* control = node ? node->FindInSubtree<T>() : nullptr;
        if (!control)
            throw MissingKey("there is no control in " + row);
        return *control;
    }
    void ShowPage(const std::string& name)
    {
        for (auto* page : Player.Find("PageArea").FindAllInSubtree<CheatDialogPage>())
            page->SetSelected(page->Name() == name);
    }
    void Flip(const std::string& row) { Control<Toggle>(row).SetOn(!Control<Toggle>(row).IsOn()); }
    void Type(const std::string& row, const std::string& text)
    {
        Control<InputField>(row).SetText(text);
        Control<InputField>(row).OnTextChanged();
    }
    void Apply(const std::string& row) { Control<Button>(row).Click(); }
    void Apply(const std::string& row, const std::string& text)
    {
        Type(row, text);
        Apply(row);
    }
};
}

TEST_F(CheatPanelTest, SwitchesReachTheirFeatures)
{
    const std::pair<const char*, std::function<bool()>> switches[] = {
        {"AdsIgnoreCallbacksCheatsView/Inter",
         [&] { return Get<Advertise>().GetIsIgnoreResultCallback(AdFormat::Inter); }},
        {"AdsIgnoreCallbacksCheatsView/Reward",
         [&] { return Get<Advertise>().GetIsIgnoreResultCallback(AdFormat::Reward); }},
        {"CombineCharacterCheatView/Debug", [&] { return Get<CombineCharacterDataService>().IsDebugEnabled; }},
        {"CombineCharacterCheatView/OldSystem", [&] { return Get<CombineCharacterDataService>().IsOldSystem(); }},
        {"SystemCheatsView/EngineLog", [&] { return Get<DebugPlayerSettings>().EnabledEngineLogger(); }}};
    for (const auto& [row, isOn] : switches)
        for (int flips = 0; flips < 2; ++flips)
        {
            Flip(row);
            EXPECT_EQ(isOn(), Control<Toggle>(row).IsOn()) << row;
        }
}

TEST_F(CheatPanelTest, TheWheelTakesWholeNumbersUntilItIsReset)
{
    ShowPage("Play");
    const auto wheel = [&](int letters)
    { return WriteRecord(Get<CombineCharacterDataService>().GetCombineCharacterData(letters)); };
    const std::string three = wheel(3);
    const std::string four = wheel(4);
    for (int value = 10; const char* row : {"MinRadius", "MaxRadius", "LetterRadius", "InputRadius", "DeadZoneAngle"})
        Type(row, std::to_string(++value));
    Type("MinRadius", "12.5");
    const CombineCharacterData& data = Get<CombineCharacterDataService>().GetCombineCharacterData(3);
    EXPECT_EQ(
        std::vector({data.MinRadius, data.MaxRadius, data.BaseLetterRadius, data.BaseInputRadius, data.DeadZoneAngle}),
        std::vector<float>({11, 12, 13, 14, 15}));

    Control<Dropdown>("Pattern").SetValue(1);
    EXPECT_EQ(wheel(4), four) << "looking changes nothing";
    Type("MinRadius", "1");
    Apply("CombineCharacterCheatView/Reset");
    EXPECT_EQ(wheel(4), four);
    EXPECT_NE(wheel(3), three);
    Apply("ResetAll");
    EXPECT_EQ(wheel(3), three);
}

TEST_F(CheatPanelTest, ButtonsChangeWhatIsSaved)
{
    ShowPage("Player");
    Apply("MainWord", " Apple ");
    Apply("BonusWord", "pear");
    const auto words = Get<FoundWordsPlayerSettings>().LastWordsFound();
    ASSERT_EQ(words.size(), 2u);
    EXPECT_TRUE(words[0].Word == "apple" && !words[0].IsExtra && words[1].IsExtra);

    ShowPage("Play");
    auto& dive = Get<DepthSecretsPlayerSettings>();
    dive.BoardState = "{}";
    dive.BoardModel = "{}";
    Get<DailyLevelPlayerSettings>().StartedLevelData = StartedDailyLevelData{.CollectedFishesCount = 1};
    Apply("DepthSecretsCheatView/Reset");
    Apply("DailyLevelCheatsView/Reset");
    EXPECT_EQ(dive.BoardState.Get() + dive.BoardModel.Get(), "");
    EXPECT_FALSE(Get<DailyLevelPlayerSettings>().StartedLevelData.IsStored());

    ShowPage("Rewards");
    Player.Saved().SetString("_CalendarLocalProgressConfig", "[8,15]");
    for (const char* days : {"15", "16"})
        Apply("CalendarRewardCheatsView/Month", days);
    EXPECT_EQ(Get<CalendarRewardPlayerSettings>().LongProgress(), 15);
}

TEST_F(CheatPanelTest, TheRobotTakesEveryFieldThatCanBeRead)
{
    ShowPage("Auto-play");
    const auto& config = Get<MainGameAutoCompleteConfig>();
    for (const char* row : {"DialogScreenshots", "MainGameAutoCompleteCheatView/Hint2"})
        Flip(row);
    Type("StartDelay", "-1");
    Type("WordInterval", "2");
    Type("LetterInterval", "3e-1");
    Type("HintInterval", "4");
    Apply("MainGameAutoCompleteCheatView/All");
    const auto& words = config.SelectWordsTaskSettings;
    EXPECT_EQ(
        std::vector({words.StartDelay, words.WordSelectInterval, words.CharacterSelectInterval}),
        std::vector({1.5f, 2.f, 0.3f}));
    EXPECT_EQ(config.HintUseTaskSettings.HintUseInterval, 4);
    EXPECT_EQ(config.HintUseTaskSettings.HintTypes, std::vector{HintType::Hint2});
    EXPECT_TRUE(config.CloseDialogTaskSettings.IsScreenshotEnabled);
    EXPECT_FALSE(config.CloseTutorialsTaskSettings.IsScreenshotEnabled);
}

TEST_F(CheatPanelTest, AMarkerForScreenshotsLeadsToWhatItMarks)
{
    EXPECT_EQ(&Bar().GetNode().Add<MyScreenshotsToolNavBarProvider>("bar").Target(), &Bar());
    EXPECT_THROW(Bar().GetNode().Add<MyScreenshotsToolTutorialCursor>("hand").Target(), InvalidState);
}
