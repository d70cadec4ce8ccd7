#pragma once

#include "base/objects/Ref.h"

#include <map>
#include <vector>

class ElementUnLocker;
class LevelEvents;
class TutorialsController;
enum class UnLockElementType : int;

// The moments at which elements check whether they are open.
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

// Updates which elements of the screens are open or locked. Levels trigger this automatically; screens have to call
// UpdateLockers when they are shown.
class UnLockerController : public Object
{
public:
    UnLockerController(LevelEvents& level, TutorialsController& tutorials);

    void RegisterUnLocker(ElementUnLocker& unLocker, UnLockerUpdateEvent updateEvent);
    void UpdateLockers(UnLockerUpdateEvent type);
    std::vector<Ref<ElementUnLocker>> GetUnlockersByEvent(UnLockerUpdateEvent type) const;
    // Tells in advance whether the element will be open after this moment.
    bool IsOpenAt(UnLockerUpdateEvent type, UnLockElementType element) const;

    // Closes all tips, including those that are still waiting.
    void ResetAllUnLockerTutorials();
    void ResetUnLockerTutorial(UnLockerUpdateEvent type);

private:
    TutorialsController& _tutorials;
    std::map<UnLockerUpdateEvent, std::vector<Ref<ElementUnLocker>>> _unLockersMap;
};
