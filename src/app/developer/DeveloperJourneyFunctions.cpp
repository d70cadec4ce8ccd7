#include "app/developer/DeveloperJourneyFunctions.h"

#include "app/developer/autoplay/MainGameAutoCompleter.h"
#include "app/developer/cheats/CheatDialogController.h"
#include "base/errors/Errors.h"
#include "base/text/Split.h"
#include "engine/controls/ScrollView.h"
#include "engine/input/InputController.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/play/GameLevelController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr int MaxSecondsPerLevel = 300;

std::string DescribeBlockers(Container& services)
{
    std::vector<std::string> causes = services.Get<InputController>().DescribeLockers();
    if (const BaseDialogController* dialog = services.Get<DialogsManager>().LastDialog())
        causes.push_back(dialog->GetNode().Name());
    return Join(causes, "; ");
}

void AutoPlay(JourneyPlayer& player, int count)
{
    Container& services = player.Services();
    auto& robot = services.Get<IAutoCompleter>();
    auto& state = services.Get<AutoCompleteState>();
    const auto& levels = services.Get<GameLevelController>();
    const Saved<int, SaveFormat::Level>& level = services.Get<PlayerSettings>().TotalLevelId;
    const bool wasEnabled = std::exchange(state.IsEnabled, true);
    if (!robot.IsActive())
        robot.SwitchState();

    const int target = level + count;
    int reached = level;
    for (int frames = 0; reached < target || !levels.IsPlaying(); ++frames)
    {
        if (!robot.IsActive() || frames == MaxSecondsPerLevel * JourneyPlayer::FramesPerSecond)
            throw InvalidState(
                "the robot is stuck after " + std::to_string(reached) + " levels: " + DescribeBlockers(services));
        player.RunFrame();
        if (std::exchange(reached, level.Get()) != reached)
            frames = 0;
    }
    robot.SwitchState();
    state.IsEnabled = wasEnabled;
    player.RunFrame();
}

void ScrollTo(JourneyPlayer& player, const Node& part)
{
    if (auto* list = part.FindInAncestors<ScrollView>())
    {
        list->SetNormalizedPosition(list->PositionToCenter(part));
        player.RunFrame();
    }
}

// Scrolls the panel to the node with this name. Does nothing unless the panel is the top dialog and shows the node's
// page.
void ScrollPanelTo(JourneyPlayer& player, const std::string& name)
{
    const auto* dialogs = player.Services().TryGet<DialogsManager>();
    const auto* panel = dialogs ? dynamic_cast<CheatDialogController*>(dialogs->LastDialog()) : nullptr;
    if (!panel)
        return;
    for (const CheatDialogPage* page : panel->GetNode().FindAllInSubtree<CheatDialogPage>())
        if (const Node* control = page->IsEnabled() ? page->GetNode().FindNode(name) : nullptr)
            ScrollTo(player, *control);
}

void Choose(JourneyPlayer& player, const std::string& name, const std::string& option)
{
    ScrollPanelTo(player, name);
    const Dropdown* dropdown = player.Find(name).FindInSubtree<Dropdown>();
    if (!dropdown)
        throw InvalidState(name + " is no dropdown");
    player.Tap(dropdown->GetNode());
    player.RunFrame();
    Node* line = dropdown->OpenList() ? dropdown->OpenList()->FindNode(option) : nullptr;
    if (!line)
        throw MissingKey(name + " has no option " + option);
    ScrollTo(player, *line);
    player.Tap(*line);
    player.RunFrame();
}

// Makes the functions that name a node scroll the panel to it first.
void LetFunctionsScroll(JourneyFunctions& functions)
{
    for (const char* name : {"tap", "text"})
        functions.Add(
            name,
            [original = functions.All().at(name)](JourneyPlayer& player, std::string node)
            {
                ScrollPanelTo(player, node);
                return original(player.Services(), {node});
            });
    functions.Add(
        "fill",
        [original = functions.All().at("fill")](JourneyPlayer& player, std::string node, std::string text)
        {
            ScrollPanelTo(player, node);
            original(player.Services(), {node, text});
        });
}
}

void AddDeveloperJourneyFunctions(JourneyFunctions& functions)
{
    // Plays until this many more levels are complete and the next one has started.
    functions.Add("autoplay", [](JourneyPlayer& player, int count) { AutoPlay(player, count); });
    functions.Add(
        "choose", [](JourneyPlayer& player, std::string name, std::string option) { Choose(player, name, option); });
    LetFunctionsScroll(functions);
}
