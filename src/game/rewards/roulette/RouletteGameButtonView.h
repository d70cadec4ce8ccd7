#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class DialogsManager;
class GameElements;
class Label;
class RouletteController;
struct Place;

// The way to the lucky helm during a level. Its badge counts the spins, or says that one can be had.
class RouletteGameButtonView : public Component, public ILockableElement
{
public:
    static RouletteGameButtonView& Build(Node& parent, const Place& place);
    void Construct();

    // For as long as a level that has the helm is on the screen.
    void EnableView();
    void DisableView();
    // The hand goes, and does not come again.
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
