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
    static DeleteAccountDialogController& Build(Node& parent);

    bool IsCancelable() const override { return !_isAccountDeleted; }
    void OnSetup() override;

protected:
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void SetTextCorrect(bool isCorrect);
    void OnEndEdit();
    void OnCancelButtonClick();
    void OnDeleteAccountClick();
    Task<> DeletePlayerData();
    void SetDeleting(bool isDeleting);

    Service<AccountEraser> _eraser;
    Service<const LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    Ref<Label> _infoText;
    Ref<InputField> _inputField;
    Ref<Node> _warningText;
    Ref<Button> _cancelButton;
    Ref<Button> _confirmDeleteAccountButton;
    // The word that the player has to type, in capitals.
    std::string _deleteText;
    bool _isRightText = false;
    bool _isCancelClicked = false;
    // True as soon as the deletion has begun.
    bool _isAccountDeleted = false;
};

// Says that the account is gone, for a system on which a game may not end itself.
class DeleteAccountSuccessDialogController : public BaseDialogController
{
public:
    static DeleteAccountSuccessDialogController& Build(Node& parent);
};
