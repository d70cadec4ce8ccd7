#include "app/journeys/JourneyWorld.h"
#include "base/files/WholeFile.h"
#include "engine/journeys/Journey.h"
#include "engine/resources/ResourceFolder.h"
#include "kit/config/ServerHosts.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/controls/Field.h"

#include <gtest/gtest.h>

namespace
{
// A foreign screen made of the game's own widgets.
class SampleSheet : public ForeignScreen
{
public:
    void Build(Node& root) override
    {
        AddColorRect(root, Place::Fill(), Colors::Navy.WithAlpha(0.7f));
        _field = AddField(root, Place::Center({680, 112}, {0, 200}), "Phrase");
        _field->SetSecret(true);
        Button& show = AddButton(root, Place::Center({680, 168}), Coral, "Show");
        show.GetNode().SetName("ShowButton");
        show.OnClick.Add(this, [](SampleSheet& self) { self._field->SetSecret(false); });
        Button& close = AddButton(root, Place::Center({680, 168}, {0, -220}), Coral, "Close");
        close.GetNode().SetName("CloseButton");
        close.GetNode().SetGrey(true);
        close.OnClick.Add(this, &SampleSheet::Close);
    }

private:
    Ref<InputField> _field;
};

class WorldWithSheet : public JourneyWorld
{
public:
    void AddJourneyFunctions(JourneyFunctions& functions) override
    {
        JourneyWorld::AddJourneyFunctions(functions);
        functions.Add(
            "sheet", [](ForeignScreens& screens) { screens.RunForeignScreen(std::make_shared<SampleSheet>()); });
        functions.Add("meaningsHost", [](ServerHosts& hosts) { return hosts.WordMeanings; });
    }
};

constexpr const char* SheetJourney = R"(
start{settings = {WordMeaningsHost = "https://words"}}
check(meaningsHost() == "https://words")
sheet()
run(5)
check(covered() and visible "ShowButton" and not visible "Wheel", "the splash stands behind the sheet")
picture "over-the-splash.png"
dismiss()
check(not covered() and visible "Wheel")

local before = coins()
earn(7)
sheet()
frame()
tap "Field"
write "open sesame, and a good deal more than fits"
check(text "Field" == ("•"):rep(43))
tap "ShowButton"
check(text "Field" == "open sesame, and a good deal more than fits")
check(#faults() == 0)
picture "over-the-level.png"
kill()
restart()
dismiss()
check(coins() == before + 7)

open "SettingsDialogController"
sheet()
dismiss()
check(#dialogs() == 0 and not covered())
)";
}

TEST(ForeignScreenJourneyTest, AScriptTapsAForeignScreenAndKillsTheGameBehindIt)
{
    const auto folder = ResourceFolder().parent_path() / "pictures-of-journeys" / "foreign-screen";
    std::filesystem::create_directories(folder);
    WriteWholeFile(folder / "sheet.lua", SheetJourney);
    WorldWithSheet world;
    for (const std::string& failure : Journey(world, folder / "sheet.lua", folder).Play())
        ADD_FAILURE() << failure;
}
