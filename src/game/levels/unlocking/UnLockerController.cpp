#include "game/levels/unlocking/UnLockerController.h"

#include "game/levels/LevelEvents.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/tutorials/TutorialsController.h"

UnLockerController::UnLockerController(LevelEvents& level, TutorialsController& tutorials) : _tutorials(tutorials)
{
    level.OnLevelStart.Add(
        this, [](UnLockerController& self) { self.UpdateLockers(UnLockerUpdateEvent::OnLevelStart); });
    level.OnLevelComplete.Add(
        this, [](UnLockerController& self) { self.UpdateLockers(UnLockerUpdateEvent::OnLevelEnd); });
    level.OnLevelClear.Add(
        this, [](UnLockerController& self) { self.ResetUnLockerTutorial(UnLockerUpdateEvent::OnLevelStart); });
}

void UnLockerController::RegisterUnLocker(ElementUnLocker& unLocker, UnLockerUpdateEvent updateEvent)
{
    _unLockersMap[updateEvent].push_back(unLocker);
}

std::vector<Ref<ElementUnLocker>> UnLockerController::GetUnlockersByEvent(UnLockerUpdateEvent type) const
{
    std::vector<Ref<ElementUnLocker>> present;
    if (const auto found = _unLockersMap.find(type); found != _unLockersMap.end())
        for (const auto& unLocker : found->second)
            if (unLocker)
                present.push_back(unLocker);
    return present;
}

bool UnLockerController::IsOpenAt(UnLockerUpdateEvent type, UnLockElementType element) const
{
    return std::ranges::any_of(
        GetUnlockersByEvent(type),
        [&](const auto& unLocker) { return unLocker->Element == element && unLocker->IsOpen(); });
}

void UnLockerController::UpdateLockers(UnLockerUpdateEvent type)
{
    for (const auto& unLocker : GetUnlockersByEvent(type))
        Guarded("unlocking", [&] { unLocker->UpdateUnLocker(); });
}

void UnLockerController::ResetUnLockerTutorial(UnLockerUpdateEvent type)
{
    for (const auto& unLocker : GetUnlockersByEvent(type))
        Guarded("unlocking", [&] { unLocker->ResetUnLockerTutorial(); });
}

void UnLockerController::ResetAllUnLockerTutorials()
{
    _tutorials.RemoveAllTutorials();
    for (const auto& [type, unLockers] : _unLockersMap)
        ResetUnLockerTutorial(type);
}
