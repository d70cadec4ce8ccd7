#include "app/composition/DialogTemplates.h"
#include "app/publishing/DocumentToPublish.h"
#include "base/files/WholeFile.h"
#include "engine/app/App.h"
#include "engine/drawing/pictures/Pictures.h"
#include "engine/resources/ResourceFolder.h"
#include "game/cove/MainMenuFixture.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/dialogs/BaseDialogAnimator.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"
#include "kit/sound/SoundTable.h"
#include "kit/texts/LocalizationUtils.h"
#include "SourceFolder.h"

#include <map>

namespace
{
namespace fs = std::filesystem;

std::string ReadCode()
{
    const fs::path folder = SourceFolder() / "src";
    std::string code;
    for (const char* floor : {"kit", "game", "app"})
        for (const auto& file : fs::recursive_directory_iterator(folder / floor))
            if (file.is_regular_file())
                code += *ReadWholeFile(file.path());
    return code;
}

// Everything in the game's code that follows this beginning, up to the given character.
std::vector<std::string> FindNames(const std::string& beginning, char end)
{
    static const std::string code = ReadCode();
    std::vector<std::string> names;
    for (size_t at = code.find(beginning); at != std::string::npos; at = code.find(beginning, at + 1))
    {
        const size_t start = at + beginning.size();
        names.push_back(code.substr(start, code.find(end, start) - start));
    }
    return names;
}

// Checks that everything exists that the game's code refers to by name.
class GameContentTest : public MainMenuFixture
{
};
}

TEST_F(GameContentTest, EverySoundCanBePlayed)
{
    std::map<AudioName, int> players;
    for (const SoundRecord& sound : SoundTable())
    {
        ++players[sound.Name];
        EXPECT_TRUE(fs::exists(ResourceFolder() / "sounds" / (std::string(sound.File) + ".ogg"))) << sound.File;
    }
    for (const AudioName name : EnumValues<AudioName>())
        EXPECT_EQ(players[name], 1) << EnumName(name);
    for (const ArrayAudioPlayerName name : EnumValues<ArrayAudioPlayerName>())
        EXPECT_NO_THROW(Get<SoundManager>().GetArrayAudioPlayer(name)) << EnumName(name);
}

TEST_F(GameContentTest, EveryPictureExists)
{
    const Pictures pictures(ResourceFolder());
    for (const std::string folder :
         {"aquarium/", "creatures/", "glyphs/", "icons/", "items/", "map/", "moneybox/", "panels/", "scenes/"})
        for (const std::string& name : FindNames("\"" + folder, '"'))
            // A name that ends with "-" is completed at run time.
            EXPECT_TRUE(name.empty() || name.ends_with("-") || pictures.Has(folder + name)) << folder + name;
}

// Operators begin with a copy of a packaged document. And their checks find mistakes that games ignore.
TEST_F(GameContentTest, EveryDocumentCouldBePublished)
{
    for (const auto& [name, document] : Get<RemoteConfigService>().RegisteredConfigs())
        if (document->Version())
            EXPECT_NO_THROW(CheckDocument(*document, Player.Services())) << name;
}

TEST_F(GameContentTest, EveryPooledClassHasOneTemplate)
{
    std::map<std::string, int> templates;
    // Templates of dialogs are added by DialogOf.
    for (const char* beginning : {"AddTemplate<", "DialogOf<"})
        for (const std::string& name : FindNames(beginning, '>'))
            EXPECT_EQ(++templates[name], 1) << name << " has several templates";
    for (const char* beginning : {"GetFromPool<", "ShowDialog<", "ShowDialogWithStayBanner<", "ShowNotification<"})
        for (const std::string& name : FindNames(beginning, '>'))
            // Other names are parameters of C++ templates, not classes.
            if (name.ends_with("View") || name.ends_with("Effect") || name.ends_with("Controller"))
                EXPECT_TRUE(templates.contains(name)) << name << " has no template";
}

TEST_F(GameContentTest, EveryDialogCanMove)
{
    auto& dialogs = Get<DialogsManager>();
    for (const std::string& name : DialogNames())
    {
        OpenDialog(dialogs, name);
        BaseDialogController& dialog = *dialogs.ActiveDialogs().back();
        EXPECT_EQ(dialog.GetNode().Name(), name);
        EXPECT_NE(dialog.Find<BaseDialogAnimator>(), nullptr) << name;
        dialogs.CloseDialogImmediately(dialog);
    }
}

TEST_F(GameContentTest, EveryToastHasPlaceAndText)
{
    auto& dialogs = Get<DialogsManager>();
    for (const DialogNotificationScreen screen : EnumValues<DialogNotificationScreen>())
        for (const NotificationDialogType type : EnumValues<NotificationDialogType>())
        {
            const NotificationDialog& toast = dialogs.ShowNotification(screen, type);
            Player.Run(1);
            const Node& root = Player.Game().CurrentStage()->Nodes.Root();
            const Vec2 middle = root.WorldToLocal(toast.Panel().ToWorld() * toast.Panel().Area().Center());
            for (const float side : {-0.5f, 0.5f})
                EXPECT_TRUE(root.Area().Contains(middle + toast.Panel().Size() * side)) << EnumName(screen);
            EXPECT_FALSE(toast.GetNode().FindInSubtree<Label>()->Text().starts_with("[")) << EnumName(type);
        }
}

TEST_F(GameContentTest, EveryTabHasAPage)
{
    int active = 0;
    int on = 0;
    for (const NavBarMenuElementType type : EnumValues<NavBarMenuElementType>())
    {
        const NavBarToggleController* toggle = Bar().GetToggleByType(type);
        ASSERT_NE(toggle, nullptr) << EnumName(type);
        EXPECT_NE(Bar().Page(type).FindInSubtree<NavBarFrameContent>(), nullptr) << EnumName(type);
        active += toggle->GetNode().IsActive();
        on += toggle->IsOn();
    }
    EXPECT_GE(active, 2);
    EXPECT_EQ(on, 1);
}
