#include "engine/journeys/Dismissal.h"

#include "engine/journeys/JourneyPlayer.h"

namespace
{
constexpr int MostSecondsToDismiss = 120;

bool TryWayOut(JourneyPlayer& player, const JourneyWords::Word& way)
{
    try
    {
        return way(player.Services(), {}).AsBool();
    }
    catch (const MissingBinding&)
    {
        // Its feature has not begun yet.
        return false;
    }
}

// Does what can be done now. Answers whether something is or was in the way.
bool TakeWaysOut(JourneyPlayer& player, const JourneyWords& words)
{
    bool isInTheWay = false;
    for (const JourneyWords::Word& way : words.WaysOut())
        isInTheWay |= TryWayOut(player, way);
    const auto& foreignScreens = player.Services().Get<ForeignScreens>();
    if (foreignScreens.IsOpen())
        player.TryTap("CloseButton");
    return isInTheWay || foreignScreens.IsBusy() || player.Services().Get<InputController>().IsLocked();
}

std::string DescribeObstacles(JourneyPlayer& player)
{
    std::string text = player.Game().ForeignStage() ? " a foreign screen;" : "";
    for (const Node* layer : player.Game().FrontStage()->Nodes.LayerNodes())
        if (layer->OwnLayer()->Id >= Layer::Tutorial)
            for (const auto& child : layer->Children())
                if (JourneyPlayer::IsVisible(*child))
                    text += " " + layer->Name() + "/" + child->Name() + ";";
    for (const std::string& locker : player.Services().Get<InputController>().DescribeLockers())
        text += " the lock of " + locker + ";";
    return text;
}
}

void JourneyWords::AddWayOut(std::string path)
{
    AddWayOut([path = std::move(path)](JourneyPlayer& player) { return player.TryTap(path); });
}

void Dismiss(JourneyPlayer& player, const JourneyWords& words)
{
    int quietFrames = 0;
    for (int frame = 0; quietFrames < JourneyPlayer::FramesPerSecond; ++frame)
    {
        if (frame == MostSecondsToDismiss * JourneyPlayer::FramesPerSecond)
            throw InvalidState("dismiss knows no way out (teach it with AddWayOut):" + DescribeObstacles(player));
        quietFrames = TakeWaysOut(player, words) ? 0 : quietFrames + 1;
        player.RunFrame();
    }
}
