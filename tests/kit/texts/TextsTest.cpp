#include "app/composition/Composition.h"
#include "base/files/TemporaryFolder.h"
#include "base/log/ExceptionLog.h"
#include "engine/drawing/text/Fonts.h"
#include "engine/nodes/Scene.h"
#include "engine/preferences/Preferences.h"
#include "engine/resources/ResourceFolder.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/LanguageHelper.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/LocalizedText.h"
#include "kit/texts/TranslitService.h"
#include "kit/time/timers/TimerView.h"

#include <gtest/gtest.h>

namespace
{
class TextsTest : public testing::Test
{
protected:
    TextsTest()
    {
        ExceptionLog::Clear();
        Services.BindInstance(Saved);
        Services.BindInstance(Resources);
        Services.BindInstance(Phone);
        Services.BindInstance(Letters);
        Services.Bind<PacksConfig>();
        Services.Bind<AppAnalytics>();
        Services.Bind<GlobalEventManager>();
        Services.Bind<PlayerSettings>();
    }

    LocalizationUtils& Start(const std::string& deviceLanguage)
    {
        Phone.Language = deviceLanguage;
        InstallTexts(Services);
        return Services.Get<LocalizationUtils>();
    }

    TemporaryFolder Folder;
    Preferences Saved{Folder.Path() / "player.dat"};
    TextResources Resources{ResourceFolder() / "documents.pack"};
    Device Phone;
    Fonts Letters{ResourceFolder() / "fonts"};
    Container Services{"Test"};
};

struct FirstStart
{
    std::string Device;
    std::string Locale;
};
}

TEST(LanguageHelperTest, KnowsLanguagesByTheirCodes)
{
    EXPECT_EQ(LanguageHelper::FindLanguageCode("pt-br"), Language::PortugueseBrazil);
    EXPECT_EQ(LanguageHelper::FindLanguageCode("pt-xx"), Language::Portuguese);
    EXPECT_EQ(LanguageHelper::GetLanguage("EN"), Language::Unknown);
    EXPECT_EQ(LanguageHelper::GetLanguage("unknown"), Language::Unknown);
    EXPECT_EQ(LanguageHelper::GetLanguageCode(Language::ZuluSouthAfrica), "zu-za");
    EXPECT_EQ(LanguageHelper::GetLanguageCode(Language(245)), "unknown");
}

TEST_F(TextsTest, BeginWithTheLanguageOfTheDevice)
{
    for (const auto& [device, locale] : std::vector<FirstStart>{
             {"pt-BR", "pt"}, {"de-AT", "de"}, {"uk", "uk"}, {"pl-PL", "en"}, {"zh-Hans-CN", "en"}, {"", "en"}})
    {
        Saved.DeleteKey("_LocaleName");
        Container run("Run", &Services);
        Phone.Language = device;
        InstallTexts(run);
        EXPECT_EQ(run.Get<LocalizationUtils>().GetLocaleName(), locale) << device;
        EXPECT_EQ(Saved.GetString("_LocaleName", ""), locale) << device;
    }
}

TEST_F(TextsTest, ChooseWordsByNumber)
{
    LocalizationUtils& texts = Start("ru");
    const auto coins = [&](int count) { return texts.LocalizedString("Dialog.ReceiveCoins.Message", count); };
    EXPECT_NE(coins(21).find("21 монету"), std::string::npos) << coins(21);
    EXPECT_NE(coins(22).find("22 монеты"), std::string::npos) << coins(22);
    EXPECT_NE(coins(12).find("12 монет"), std::string::npos) << coins(12);
    EXPECT_EQ(coins(12).find("монеты"), std::string::npos);
    EXPECT_EQ(texts.LocalizedString("No.Such"), "[No.Such]");
    EXPECT_EQ(texts.LocalizedString(""), "");
}

TEST(StringDataTest, NumbersItsPlaceholders)
{
    CasePatterns patterns;
    patterns.emplace_back(".*");
    patterns.emplace_back("^1$");
    const StringData both("{1}: {0} <#0:levels;level#> {{now}}", patterns);
    EXPECT_EQ(both.GetView({1, "Dive"}), "Dive: 1 level {now}");
    EXPECT_EQ(both.GetView({5, "Dive"}), "Dive: 5 levels {now}");
    EXPECT_THROW(both.GetView({5}), FormatError);
    CasePatterns strict;
    strict.emplace_back("^1$");
    EXPECT_THROW(StringData("<#0:level#>", strict).GetView({2}), ArgumentError);
}

TEST_F(TextsTest, AnnounceANewLanguageInOrder)
{
    LocalizationUtils& texts = Start("en");
    struct Listener : Object
    {
        std::string Heard;
    } listener;
    const auto hear = [&](const char* who)
    { return [who, &texts](Listener& self) { self.Heard += who + texts.LocalizedString("Play.Title") + " "; }; };
    Services.Get<LocalizationController>().OnLanguageChange.Add(&listener, hear("labels:"));
    Services.Get<GlobalEventManager>().OnLocaleChanged.Add(&listener, hear("hub:"));
    texts.OnLocaleChangedEvent.Add(&listener, hear("all:"));
    texts.SetLocaleName("en");
    EXPECT_EQ(listener.Heard, "");
    texts.SetLocaleName("de");
    EXPECT_EQ(listener.Heard, "labels:Spielen hub:Spielen all:Spielen ");
    texts.SetLocaleName("pt");
    EXPECT_EQ(Services.Get<LocalizationController>().GetActual(), Language::Portuguese);
}

TEST_F(TextsTest, IncludeThoseAddedAtRuntime)
{
    LocalizationUtils& texts = Start("en");
    texts.AddRuntimeTranslation("Event.Name", {{"ru", "Регата"}, {"xx", "?"}, {"de", "Regatta"}});
    EXPECT_FALSE(texts.HasRuntimeTranslation("Event.Name"));
    EXPECT_EQ(texts.GetRuntimeTranslation("Event.Name"), "[Event.Name]");
    texts.SetLocaleName("ru");
    EXPECT_EQ(texts.GetRuntimeTranslation("Event.Name"), "Регата");
}

TEST_F(TextsTest, AppearOnLabelsInThePlayersLanguage)
{
    LocalizationUtils& texts = Start("en");
    Scene scene(Services, {1080, 1920});
    const auto addLabel = [&](Phrase phrase) -> Label&
    {
        auto& label = scene.Root().AddNode("label").Add<Label>();
        SetText(label, std::move(phrase));
        return label;
    };
    Label& title = addLabel({"Level.Title", 25});
    Label& hidden = addLabel("Play.Title");
    Label& name = addLabel(std::string("Play.Title"));
    Label& number = addLabel("+2.5");
    scene.Create(scene.Root());
    hidden.GetNode().SetActive(false);
    texts.SetLocaleName("de");
    hidden.GetNode().SetActive(true);
    EXPECT_EQ(title.Text(), "Level 25");
    EXPECT_EQ(hidden.Text(), "Spielen");
    EXPECT_EQ(name.Text(), "Play.Title");
    EXPECT_EQ(number.Text(), "+2.5");

    SetText(title, "Store.Collect");
    EXPECT_EQ(title.Text(), "Abholen");
    SetText(name, "Play.Title");
    SetText(hidden, std::string("Anna"));
    scene.Start();
    texts.SetLocaleName("en");
    EXPECT_EQ(title.Text(), "Collect");
    EXPECT_EQ(name.Text(), "Play");
    EXPECT_EQ(hidden.Text(), "Anna");
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

TEST_F(TextsTest, FormatTimesInTheLanguageOfThePlayer)
{
    LocalizationUtils& texts = Start("en");
    struct Timer : Object, ITimerController
    {
        bool IsUpdateTimer() const override { return true; }
        int TotalSeconds() const override { return 3725; }
    } timer;
    Scene scene(Services, {1080, 1920});
    auto& label = scene.Root().Add<Label>();
    auto& view = scene.Root().Add<TimerView>();
    view.SetShortFormats("Timer.Format");
    view.Initialize(timer);
    scene.Create(scene.Root());
    scene.Update(0.1f);
    EXPECT_EQ(label.Text(), "1h 2m");
    texts.SetLocaleName("ru");
    scene.Update(0.1f);
    EXPECT_EQ(label.Text(), "1ч 2м");
}

TEST_F(TextsTest, WriteRussianNamesInLatinLetters)
{
    Start("en");
    const auto& names = Services.Get<TranslitService>();
    EXPECT_EQ(names.TranslitPlayerName("Игрок_25"), "Player_25");
    EXPECT_EQ(names.TranslitPlayerName("Їжак Ґалаґан"), "Yizhak Galagan");
    EXPECT_EQ(names.TranslitPlayerName("Щукарь Ёж-7 Ann"), "Shchukar Yozh-7 Ann");
}
