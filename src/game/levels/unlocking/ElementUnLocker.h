#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/tutorials/ShowTutorialEventType.h"

#include <optional>

class PlayerSettings;
class TutorialsController;
struct UnLockerConfig;

// Shows, locks or hides an element of the screen by the level that the player has reached:
//
//     button.Add<ElementUnLocker>(UnLockElementType::Dictionary, view, UnLockerUpdateEvent::OnLevelStart)
//         .SetTutorial(ShowTutorialEventType::OnWordFound);
//
// What was open once stays open in that language.
class ElementUnLocker : public Component
{
public:
    ElementUnLocker(UnLockElementType element, Ref<ILockableElement> view, UnLockerUpdateEvent updateEvent)
        : Element(element),
          _view(std::move(view)),
          _updateEvent(updateEvent)
    {
    }

    // The element is explained when it opens. Other tutorials may follow by themselves unless it is a single one.
    void SetTutorial(ShowTutorialEventType moment, bool isSingle = true)
    {
        _tutorialMoment = moment;
        _isSingleTutorial = isSingle;
    }

    void Construct(UnLockerController& controller);

    const UnLockElementType Element;
    // After every look at the element.
    Event<> OnUpdated;

    void UpdateUnLocker();
    // Looks at the level only; true when the element is open.
    bool UpdateState();
    // Whether it is open and still has to be explained.
    bool UpdateAndCheckIsTutorialActive();
    void ResetUnLockerTutorial();
    // The element counts as explained.
    virtual void OnTutorialConfirm(bool needInterruptQueue);
    // Whether it is open or would open at the next look. Nothing changes by asking.
    bool IsOpen() const;
    bool IsLockedBySoftlaunch() const { return _elements->IsOff(Element); }
    bool IsElementTutorialShown() const { return _view->IsTutorialShown(Element, *_player); }
    // Whatever the level is; nothing is saved.
    void UnLockGameElement();
    void ShowLockedGameElement(int unLockLevelId);

protected:
    // Queues the tutorial for its moment.
    virtual void UpdateTutorial();
    // Another reason to open the element before its level.
    virtual bool AdditionalUnLockCondition(int /*levelId*/) const { return false; }

private:
    bool IsDue(const UnLockerConfig& config) const;
    bool HasNewTutorial() const;

    Ref<ILockableElement> _view;
    const UnLockerUpdateEvent _updateEvent;
    std::optional<ShowTutorialEventType> _tutorialMoment;
    bool _isSingleTutorial = true;
    int _cachedPriority = 0;

    Service<TutorialsController> _tutorials;
    Service<const GameElements> _elements;
    Service<PlayerSettings> _player;
};
