#include "engine/journeys/Dismissal.h"

#include "engine/journeys/JourneyPlayer.h"

namespace
{
constexpr int MaxSecondsToDismiss = 120;

bool TryWayOut(JourneyPlayer& player, const JourneyFunctions::BoundFunction& way)
{
    try
    {
        return way(player.Services(), {}).AsBool();
    }
    catch (const MissingBinding&)
    {
        // The services of this feature do not exist yet.
        return false;
    }
}

// Takes all ways out that are possible now. Returns whether something is or was in the way.
bool TakeWaysOut(JourneyPlayer& player, const JourneyFunctions& functions)
{
    bool isInTheWay = false;
    for (const JourneyFunctions::BoundFunction& way : functions.WaysOut())
        isInTheWay |= TryWayOut(player, way);
    const auto& foreignScreens = player.Services().Get<ForeignScreens>();
    if (foreignScreens.IsOpen())
        player.TryTap("CloseButton");
    return isInTheWay || foreignScreens.IsBusy() || player.Services().Get<InputController>().IsLocked();
}

// The names of everything in front of the game: dialogs, toasts, and what a tip has brought to the front.
std::vector<std::string> FindObstacles(JourneyPlayer& player)
{
    std::vector<std::string> names;
    for (const Node* layer : player.Game().FrontStage()->Nodes.LayerNodes())
        if (layer->OwnLayer()->Id >= Layer::Tutorial)
            for (const auto& child : layer->Children())
                if (JourneyPlayer::IsVisible(*child))
                    names.push_back(layer->Name() + "/" + child->Name());
    return names;
}

std::string DescribeObstacles(JourneyPlayer& player)
{
    std::string text = player.Game().ForeignStage() ? " a foreign screen;" : "";
    for (const std::string& name : FindObstacles(player))
        text += " " + name + ";";
    for (const std::string& locker : player.Services().Get<InputController>().DescribeLockers())
        text += " the lock of " + locker + ";";
    return text;
}
}

void JourneyFunctions::AddWayOut(std::string path)
{
    AddWayOut([path = std::move(path)](JourneyPlayer& player) { return player.TryTap(path); });
}

std::vector<std::string> Dismiss(
    JourneyPlayer& player, const JourneyFunctions& functions, const std::vector<std::string>& preferred)
{
    std::vector<std::string> met;
    int quietFrames = 0;
    for (int frame = 0; quietFrames < JourneyPlayer::FramesPerSecond; ++frame)
    {
        if (frame == MaxSecondsToDismiss * JourneyPlayer::FramesPerSecond)
            throw InvalidState("dismiss knows no way out (teach it with AddWayOut):" + DescribeObstacles(player));
        for (const std::string& name : FindObstacles(player))
            if (std::ranges::count(met, name) == 0)
                met.push_back(name);
        const auto seen = std::ranges::find_if(preferred, [&](auto& path) { return !player.FindAll(path).empty(); });
        if (seen != preferred.end())
            player.TryTap(*seen);
        quietFrames = seen != preferred.end() || TakeWaysOut(player, functions) ? 0 : quietFrames + 1;
        player.RunFrame();
    }
    return met;
}
