#include "engine/journeys/checks/LeftOvers.h"

#include "engine/journeys/JourneyPlayer.h"
#include "engine/pools/ObjectsPool.h"

namespace
{
constexpr double SecondsToRest = 10;

bool IsBusy(App& app)
{
    const auto& animations = app.Services().Get<AnimationsManager>();
    for (const AnimationStreamType stream : EnumValues<AnimationStreamType>())
        if (animations.HasActiveAnimations(stream))
            return true;
    return app.Services().Get<InputController>().IsLocked();
}

void CheckPool(const ObjectsPool& pool, std::vector<std::string>& findings)
{
    for (PoolableObject* copy : pool.FindInUse())
        if (copy->GetNode().Parent() == &pool.GetNode())
            findings.push_back(copy->GetNode().Name() + " was taken from its pool and never shown or given back");
    for (PoolableObject* copy : pool.FindIdle())
        if (Tweens::IsAnyPlaying(*copy))
            findings.push_back("an idle " + copy->GetNode().Name() + " is still animated");
}
}

std::vector<std::string> FindLeftOvers(JourneyPlayer& player)
{
    std::vector<std::string> findings;
    App& app = player.Game();
    for (int i = 0; i < SecondsToRest * JourneyPlayer::FramesPerSecond && IsBusy(app); ++i)
        player.RunFrame();

    for (const std::string& locker : app.Services().Get<InputController>().DescribeLockers())
        findings.push_back("input is still locked by " + locker);
    for (const AnimationStreamType stream : EnumValues<AnimationStreamType>())
        if (app.Services().Get<AnimationsManager>().HasActiveAnimations(stream))
            findings.push_back("animations are still running in the stream " + EnumName(stream));
    if (app.Services().Get<Clocks>().Scale() != 1)
        findings.push_back("time still runs at another speed");
    if (app.Services().Get<ForeignScreens>().IsOpen())
        findings.push_back("a foreign screen is still open");
    if (Stage* stage = app.CurrentStage())
        for (const ObjectsPool* pool : stage->Nodes.Root().FindAllInSubtree<ObjectsPool>())
            CheckPool(*pool, findings);

    app.Quit();
    app.Close();
    if (const int waits = FrameQueues::Running().CountWaits())
        findings.push_back(std::to_string(waits) + " waits have outlived everything that could wait");
    player.Kill();
    return findings;
}
