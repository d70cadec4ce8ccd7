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

    // Explains the element when it opens. A single tutorial never directly follows another one of the same moment.
    void SetTutorial(ShowTutorialEventType moment, bool isSingle = true)
    {
        _tutorialMoment = moment;
        _isSingleTutorial = isSingle;
    }

    void Construct(UnLockerController& controller);

    const UnLockElementType Element;
    // Raised after each update of the element.
    Event<> OnUpdated;

    void UpdateUnLocker();
    // Updates the element without checking whether it was open before. Returns whether it is open now.
    bool UpdateState();
    // Like UpdateState, but returns whether the element is open and still has to be explained.
    bool UpdateAndCheckIsTutorialActive();
    void ResetUnLockerTutorial();
    // Marks the element as explained.
    virtual void OnTutorialConfirm(bool needInterruptQueue);
    // Whether the element is open or would open at the next update. Does not change anything.
    bool IsOpen() const;
    bool IsLockedBySoftlaunch() const { return _elements->IsOff(Element); }
    bool IsElementTutorialShown() const { return _view->IsTutorialShown(Element, *_player); }
    // These show the element as open or locked, whatever the player's level is. Nothing is saved.
    void UnLockGameElement();
    void ShowLockedGameElement(int unLockLevelId);

protected:
    // Queues the tutorial for its moment.
    virtual void UpdateTutorial();
    // Another reason to open the element before its level.
    virtual bool AdditionalUnLockCondition(int /*levelId*/) const { return false; }

private:
    bool ShouldOpen(const UnLockerConfig& config) const;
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
