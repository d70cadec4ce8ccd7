#include "game/account/save/SaveProgressDialogView.h"

#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"
#include "kit/effects/ConnectingDots.h"
#include "kit/widgets/panels/Emblem.h"

SaveProgressDialogView& SaveProgressDialogView::AddTo(Node& panel, Phrase description, Phrase buttonText)
{
    auto& view = panel.Add<SaveProgressDialogView>();
    AddEmblem(panel, 208, 240, "icons/save");

    Node& offer = panel.AddNode("ConnectPane");
    view._connectPane = offer;
    view._description = AddParagraph(offer, Place::Top({776, 176}, 468), std::move(description));
    view._saveButton =
        AddButton(offer, Place::Bottom({560, 136}, 64), Coral, std::move(buttonText), {.Name = "SaveButton"});

    Node& loading = panel.AddNode("LoadingPane");
    view._loadingPane = loading;
    AddLabel(loading, Place::Top({776, 72}, 580), Style::RowLabel, "Firestore.SyncDialog.Loading");
    loading.AddNode("Dots", Place::Top({200, 72}, 690)).Add<ConnectingDots>();
    return view;
}

void SaveProgressDialogView::SetButtonActive(bool isActive)
{
    _saveButton->GetNode().SetGrey(!isActive);
}

void SaveProgressDialogView::ShowPanes(bool isLoading)
{
    _connectPane->SetActive(!isLoading);
    _loadingPane->SetActive(isLoading);
}

void ShowSaveProgressToast(DialogsManager& dialogs, NotificationDialogType type)
{
    dialogs.ShowNotification<LayerNotificationDialog>(DialogNotificationScreen::DialogScreen, type)
        .SetSortingLayerAndOrder(Layer::Loading, 100);
}
