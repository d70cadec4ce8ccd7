#pragma once

#include "game/account/save/SaveProgressDialogView.h"
#include "game/placements/BaseCustomViewDialogController.h"

class DialogPlacementsArgumentCollector;
class FirestoreProvider;
class FirestoreSyncController;
class InternetConnectionInfoService;
class SyncController;

// Offers to keep the game in an account. While that is being switched on, the dialog cannot be closed.
class SaveProgressDialogController : public BaseCustomViewDialogController
{
public:
    using Super = BaseCustomViewDialogController;

    void OnSetup() override;
    void OnReset() override;
    bool IsCancelable() const override { return Super::IsCancelable() && !_saveProgressProcessing; }

protected:
    template <class T>
    static T& BuildAs(Node& parent, Phrase title, Phrase description, Phrase buttonText)
    {
        T& dialog = AddDialog<T>(
            parent,
            {.Title = std::move(title), .Height = SaveProgressDialogView::Height, .ClosesOnBackgroundClick = false});
        dialog._view = SaveProgressDialogView::AddTo(dialog.Panel(), std::move(description), std::move(buttonText));
        return dialog;
    }

    virtual void ReportSaveClick() = 0;
    // Whether dialog placements are told that saving was switched on in this session.
    virtual bool IsStatusChange() const = 0;

    Service<InternetConnectionInfoService> _connection;
    Ref<SaveProgressDialogView> _view;
    bool _saveProgressProcessing = false;

private:
    Task<> OnSaveProgressClick();

    Service<DialogPlacementsArgumentCollector> _argumentCollector;
    Service<const FirestoreProvider> _accounts;
    Service<FirestoreSyncController> _firestoreSyncController;
    Service<SyncController> _sync;
};
