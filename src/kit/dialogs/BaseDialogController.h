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

// A window over the screens. DialogsManager opens it by its class; what stands in it belongs to its Panel.
//
//     class DictionaryDialog : public BaseDialogController …
//     auto& dialog = AddDialog<DictionaryDialog>(parent, {.Title = "Dictionary.Title", .Height = 900});
//     dialog._text = AddParagraph(dialog.Panel(), Place::Fill(64, 200, 64, 220));
class BaseDialogController : public PoolableDialog
{
public:
    BaseDialogController();

    // Raised once when the dialog has closed; it is back in its pool by then, and perhaps open again for others.
    Event<> OnClosed;

    // Closes the dialog as its cross does, if it can be closed so.
    void CloseDialog();
    bool IsOpened() const { return _isOpened; }

    Node& Panel() const { return *_panel; }
    void SetPanel(Node& panel) { _panel = panel; }
    // A button that closes the dialog.
    void AddCloseButton(Button& button) { _closeButtons.push_back(button); }
    const std::vector<Ref<Button>>& CloseButtons() const { return _closeButtons; }
    void SetInteractableButtons(bool isInteractable);
    // What it is about may end while it is open: then it closes by itself, as soon as it can be closed. That holds for
    // this showing. A dialog that was opened without its reason stays.
    //
    //     dialogs.ShowDialog<…>().StayWhile([team = Ref(team)] { return team->HasTeam(); });
    void StayWhile(std::function<bool()> isDue);
    bool IsDue() const { return !_isDue || _isDue(); }
    // Whoever closes it from now on is not the player: an invitation stays unanswered.
    void EndReason()
    {
        _isDue = [] { return false; };
    }
    void SetCloseButtonsVisible(bool areVisible);
    // A tap beside the panel closes the dialog: for dialogs that only inform.
    void SetCloseOnBackgroundClick(bool isClosing) { _closesOnBackgroundClick = isClosing; }
    // Without a sound it comes or goes silently.
    void SetSounds(std::optional<AudioName> show, std::optional<AudioName> hide)
    {
        _showSound = show;
        _hideSound = hide;
    }

    // Whether the back key, close buttons and taps on the background close it.
    virtual bool IsCancelable() const { return true; }
    // Whether the banner may stay while the dialog is open.
    virtual bool IsStayBanner() const { return true; }
    // Toasts and loading screens are open like dialogs but stop neither the back key nor other dialogs.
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

    // Touches are free again when it is taken away in the middle of a movement.
    void Unlock() { _input->Unlock(*this); }

    Service<SoundManager> _sounds;
    Service<DialogsManager> _dialogs;
    Service<InputController> _input;
    Ref<BaseDialogAnimator> _animator;
    Ref<Node> _panel;
    std::vector<Ref<Button>> _closeButtons;
    std::function<bool()> _isDue;
    std::optional<AudioName> _showSound;
    std::optional<AudioName> _hideSound;
    bool _closesOnBackgroundClick = false;
    bool _isInteractable = true;
    bool _isOpened = false;
    // On its way to its place.
    bool _isAppearing = false;
};
