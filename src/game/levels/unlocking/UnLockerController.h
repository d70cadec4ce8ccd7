#pragma once

#include "base/objects/Ref.h"

#include <map>
#include <vector>

class ElementUnLocker;
class LevelEvents;
class TutorialsController;
enum class UnLockElementType : int;

// The moments at which elements look whether they are open.
enum class UnLockerUpdateEvent
{
    OnLevelStart = 0,
    OnLevelEnd = 1,
    OnNavBarEnabled = 2,
    OnMainMenuEnable = 3,
    OnLeaderboardEnabled = 4,
    OnAquariumEnabled = 5,
    OnRuvuvovodEnabled = 6,
    OnDiveEnabled = 7
};

// Lets the elements of the screens open and lock. Levels tell by themselves; screens call UpdateLockers when they show.
class UnLockerController : public Object
{
public:
    UnLockerController(LevelEvents& level, TutorialsController& tutorials);

    void RegisterUnLocker(ElementUnLocker& unLocker, UnLockerUpdateEvent updateEvent);
    void UpdateLockers(UnLockerUpdateEvent type);
    std::vector<Ref<ElementUnLocker>> GetUnlockersByEvent(UnLockerUpdateEvent type) const;
    // Whether the element will be open after that moment, for whoever has to know it before.
    bool IsOpenAt(UnLockerUpdateEvent type, UnLockElementType element) const;

    // Ends all tips, also those that wait.
    void ResetAllUnLockerTutorials();
    void ResetUnLockerTutorial(UnLockerUpdateEvent type);

private:
    TutorialsController& _tutorials;
    std::map<UnLockerUpdateEvent, std::vector<Ref<ElementUnLocker>>> _unLockersMap;
};
