#include "game/account/save/SaveProgressDialogView.h"

#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"
#include "kit/widgets/panels/Emblem.h"

#include <cmath>

namespace
{
// Three drops that rise one after the other.
class ConnectingDots : public Component
{
public:
    void OnCreate() override
    {
        for (const float x : {-56.f, 0.f, 56.f})
            AddImage(GetNode(), Place::Center({32, 32}, {x, 0}), "glyphs/disc", Colors::Ocean);
    }

    void OnUpdate(float seconds) override
    {
        _time += seconds;
        for (float phase = _time * 6; const auto& dot : GetNode().Children())
            dot->SetPosition({dot->Position().X, 20 * std::max(0.f, std::sin(phase--))});
    }

private:
    float _time = 0;
};
}

SaveProgressDialogView& SaveProgressDialogView::AddTo(Node& panel, Phrase description, Phrase buttonText)
{
    auto& view = panel.Add<SaveProgressDialogView>();
    AddEmblem(panel, 208, 240, "icons/save");

    Node& offer = panel.AddNode("ConnectPane");
    view._connectPane = offer;
    view._description = AddParagraph(offer, Place::Top({776, 176}, 468), std::move(description));
    AddParagraph(offer, Place::Top({776, 120}, 652), "Firestore.SyncDialog.Text2", Colors::InkSoft)
        .SetStyle(Style::SecondLine);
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
