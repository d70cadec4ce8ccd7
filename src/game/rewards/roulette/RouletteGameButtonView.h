#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class DialogsManager;
class GameElements;
class Label;
class RouletteController;
struct Place;

// The button that opens the lucky helm during a level. Its badge shows the number of spins, or "!" if the player can
// get one.
class RouletteGameButtonView : public Component, public ILockableElement
{
public:
    static RouletteGameButtonView& Build(Node& parent, const Place& place);
    void Construct();

    // The button is only visible while a level that has the helm is on the screen.
    void EnableView();
    void DisableView();
    // Hides the tutorial's hand for good.
    void ConfirmTutorial();

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ShowLocked(int) override { SetState(State::Locked); }
    void Unlock() override { SetState(State::Unlocked); }
    void ResetElement() override { _state = State::Hidden; }
    void LockBack(int) override { SetState(State::Hidden); }

    void OnEnable() override { UpdateBadge(); }

private:
    enum class State
    {
        Hidden,
        Locked,
        Unlocked,
    };

    void SetState(State state);
    void UpdateBadge();
    void OnButtonClick();

    Service<RouletteController> _controller;
    Service<DialogsManager> _dialogs;
    Service<const GameElements> _elements;
    Ref<Label> _badge;
    Ref<Node> _cursorView;
    Callback<bool> _onTutorialConfirm;
    State _state = State::Hidden;
    bool _isEnable = false;
};
