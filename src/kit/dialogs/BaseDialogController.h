#pragma once

#include "engine/controls/Button.h"
#include "engine/input/InputController.h"
#include "kit/widgets/pools/DialogsPool.h"

#include <functional>
#include <optional>

class BaseDialogAnimator;
class DialogsManager;
class SoundManager;
enum class AudioName : int;

// A window above the screens. DialogsManager opens it by its class; its content goes into Panel.
//
//     class TideDialogController : public BaseDialogController …
//     auto& dialog = AddDialog<TideDialogController>(parent, {.Title = "Tide.Title", .Height = 900});
//     dialog._text = AddParagraph(dialog.Panel(), Place::Fill(64, 200, 64, 220));
class BaseDialogController : public PoolableDialog
{
public:
    BaseDialogController();

    // Raised once, when the dialog has closed. By then it is back in its pool and may already be in use again.
    Event<> OnClosed;

    // Closes the dialog as its close button does. Does nothing unless IsCancelable.
    void CloseDialog();
    bool IsOpened() const { return _isOpened; }

    Node& Panel() const { return *_panel; }
    void SetPanel(Node& panel) { _panel = panel; }
    void AddCloseButton(Button& button) { _closeButtons.push_back(button); }
    const std::vector<Ref<Button>>& CloseButtons() const { return _closeButtons; }
    void SetInteractableButtons(bool isInteractable);
    // Closes the dialog by itself, as soon as it can be closed, when the condition no longer holds. This applies until
    // the dialog is closed. A condition that does not hold from the start is ignored.
    //
    //     dialogs.ShowDialog<…>().StayWhile([team = Ref(team)] { return team->HasTeam(); });
    void StayWhile(std::function<bool()> condition);
    bool IsStillRelevant() const { return !_stayCondition || _stayCondition(); }
    // Call it before the game itself closes the dialog. From then on IsStillRelevant is false, so the dialog does not
    // mistake the closing for the player's answer, for example to an invitation.
    void MarkIrrelevant()
    {
        _stayCondition = [] { return false; };
    }
    void SetCloseButtonsVisible(bool areVisible);
    // A tap beside the panel closes the dialog: for dialogs that only inform.
    void SetCloseOnBackgroundClick(bool isClosing) { _closesOnBackgroundClick = isClosing; }
    // Pass nullopt for no sound.
    void SetSounds(std::optional<AudioName> show, std::optional<AudioName> hide)
    {
        _showSound = show;
        _hideSound = hide;
    }

    // Whether the back key, close buttons and taps on the background close it.
    virtual bool IsCancelable() const { return true; }
    // Whether the banner may stay while the dialog is open.
    virtual bool IsStayBanner() const { return true; }
    // True for toasts and loading screens: they count as open, but block neither the back key nor other dialogs.
    virtual bool IsPassive() const { return false; }

    void OnInitialize() override;
    void OnBackgroundClick();

protected:
    virtual void OnDialogAnimationComplete() {}
    virtual bool NeedLockInputOnAnimate() const { return true; }
    virtual void OnCloseButtonClicked() { CloseDialog(); }
    virtual std::optional<AudioName> GetShowDialogAudioName() const { return _showSound; }
    virtual std::optional<AudioName> GetHideDialogAudioName() const { return _hideSound; }
    // Called by the manager only.
    virtual void ShowDialog(Callback<> onComplete);
    virtual void CloseDialogByManager(Callback<> onComplete);

    SoundManager& Sounds() const { return *_sounds; }
    DialogsManager& Dialogs() const { return *_dialogs; }

private:
    friend class DialogsManager;

    // Lets touches through again, also when the dialog is removed during its animation.
    void UnlockInput() { _input->Unlock(*this); }

    Service<SoundManager> _sounds;
    Service<DialogsManager> _dialogs;
    Service<InputController> _input;
    Ref<BaseDialogAnimator> _animator;
    Ref<Node> _panel;
    std::vector<Ref<Button>> _closeButtons;
    std::function<bool()> _stayCondition;
    std::optional<AudioName> _showSound;
    std::optional<AudioName> _hideSound;
    bool _closesOnBackgroundClick = false;
    bool _isInteractable = true;
    bool _isOpened = false;
    // True until the opening animation has finished.
    bool _isAppearing = false;
};
