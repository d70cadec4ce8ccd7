#include "kit/dialogs/BaseDialogController.h"

#include "base/log/Dbg.h"
#include "kit/dialogs/BaseDialogAnimator.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"

BaseDialogController::BaseDialogController() : _showSound(AudioName::DialogNeutral), _hideSound(AudioName::DialogOut) {}

void BaseDialogController::OnInitialize()
{
    _animator = Find<BaseDialogAnimator>();
    if (!_animator)
    {
        Dbg::LogError("[Dialog Controller]", GetNode().Name(), "can't work without animator.");
        return;
    }
    _animator->Setup();
    for (const auto& button : _closeButtons)
        button->OnClick.Add(this, [](BaseDialogController& self) { self.OnCloseButtonClicked(); });
}

void BaseDialogController::CloseDialog()
{
    if (!IsCancelable())
        return;
    _dialogs->CloseDialog(*this);
    _dialogs->CloseAllToasts();
}

void BaseDialogController::StayWhile(std::function<bool()> condition)
{
    _stayCondition = condition && condition() ? std::move(condition) : nullptr;
}

void BaseDialogController::SetInteractableButtons(bool isInteractable)
{
    _isInteractable = isInteractable;
    for (const auto& button : _closeButtons)
        button->SetInteractable(isInteractable);
}

void BaseDialogController::SetCloseButtonsVisible(bool areVisible)
{
    for (const auto& button : _closeButtons)
        button->GetNode().SetActive(areVisible);
}

void BaseDialogController::OnBackgroundClick()
{
    if (_closesOnBackgroundClick && _isInteractable)
        CloseDialog();
}

void BaseDialogController::ShowDialog(Callback<> onComplete)
{
    _isOpened = _isAppearing = true;
    if (const auto sound = GetShowDialogAudioName())
        _sounds->PlaySound(*sound);
    if (NeedLockInputOnAnimate())
        _input->Lock(*this, GetNode().Name());
    _animator->PlayShowAnimation(
        {this, [onComplete](BaseDialogController& self)
         {
             self._isAppearing = false;
             self.UnlockInput();
             onComplete();
             self.OnDialogAnimationComplete();
         }});
}

void BaseDialogController::CloseDialogByManager(Callback<> onComplete)
{
    _isOpened = false;
    if (const auto sound = GetHideDialogAudioName())
        _sounds->PlaySound(*sound);
    if (NeedLockInputOnAnimate())
        _input->Lock(*this, GetNode().Name());
    _animator->PlayCloseAnimation(
        {this, [onComplete](BaseDialogController& self)
         {
             self.UnlockInput();
             // Take the listeners first: one of them may open this dialog again and wait for its next closing.
             const auto listeners = self.OnClosed.TakeAll();
             onComplete();
             for (const auto& listener : listeners)
                 Guarded("OnClosed", [&] { listener(); });
         }});
}
