#pragma once

#include "base/tasks/Task.h"
#include "engine/controls/InputField.h"
#include "kit/dialogs/BaseDialogController.h"

class AccountEraser;
class AppAnalytics;
class Label;
class LocalizationUtils;

// Deletes the player's game for good, but only after the player has typed a word. Every other way out leads back to
// the settings.
class DeleteAccountDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static DeleteAccountDialogController& Build(Node& parent);
    void Construct(AccountEraser& eraser, const LocalizationUtils& texts, AppAnalytics& analytics);

    bool IsCancelable() const override { return !_isAccountDeleted; }
    void OnSetup() override;

protected:
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void SetRightText(bool isRight);
    void OnEndEdit();
    void OnCancelButtonClick();
    void OnDeleteAccountClick();
    Task<> DeletePlayerData();
    void SetDeleting(bool isDeleting);

    AccountEraser* _eraser = nullptr;
    const LocalizationUtils* _texts = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<Label> _infoText;
    Ref<InputField> _inputField;
    Ref<Node> _warningText;
    Ref<Button> _cancelButton;
    Ref<Button> _confirmDeleteAccountButton;
    // The word, in capitals.
    std::string _deleteText;
    bool _isRightText = false;
    bool _isCancelClicked = false;
    // The deletion has begun.
    bool _isAccountDeleted = false;
};

// Says that the account is gone, for a system on which a game may not end itself.
class DeleteAccountSuccessDialogController : public BaseDialogController
{
public:
    static DeleteAccountSuccessDialogController& Build(Node& parent);
};
