#include "game/consent/terms/TermsAndConditionsDialogController.h"

#include "engine/controls/ClickArea.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/controls/Switch.h"
#include "kit/widgets/panels/DialogPanel.h"
#include "kit/widgets/panels/Emblem.h"
#include "kit/widgets/Shapes.h"
#include "services/desktop/Opener.h"
#include "services/device/BuildSettings.h"

namespace
{
Button& AddTermsLink(Node& panel, const char* name, const char* title, float top)
{
    return AddButton(panel, Place::TopRow(112, top, 64, 64), Paper, title, {.Name = name});
}
}

TermsAndConditionsDialogController& TermsAndConditionsDialogController::Build(Node& parent)
{
    using Self = TermsAndConditionsDialogController;
    Node& node = parent.AddNode("TermsAndConditionsDialogController");
    node.SetLayer(Layer::Dialog);
    auto& dialog = node.Add<Self>();
    AddColorRect(node, Place::Fill(), Colors::Dim).GetNode().Add<ClickArea>();
    Node& panel = AddDialogPanel(node, {.Height = 1148, .Title = "Terms.Title", .HasClose = false}).GetNode();
    AddEmblem(panel, 200, 200, "icons/privacy");
    AddTermsLink(panel, "TermsButton", "Terms.Terms", 424).OnClick.Add(&dialog, &Self::OnTermOfUseClick);
    AddTermsLink(panel, "PrivacyButton", "Terms.Privacy", 560).OnClick.Add(&dialog, &Self::OnPrivacyPolicyClick);

    Node& agreement = panel.AddNode("Agreement", Place::TopRow(208, 704, 64, 64));
    AddSwitch(agreement, Place::Left({}, 0), true).OnValueChanged.Add(&dialog, &Self::OnAcceptToggleChange);
    AddParagraph(agreement, Place::Fill(168, 0, 0, 0), "Terms.Agree").SetAlign(AlignX::Left);

    dialog._submitButton = AddButton(
        panel, Place::Bottom({560, 152}, 56), Coral, "Terms.Submit", {.Name = "SubmitButton", .Text = Style::Title});
    dialog._submitButton->OnClick.Add(&dialog, &Self::OnSubmitClick);
    return dialog;
}

Task<> TermsAndConditionsDialogController::ShowDialog()
{
    GetNode().SetActive(true);
    _analytics->TrackTermOfUseOpenDialogEvent();
    _accepted = {};
    return _accepted.GetTask();
}

void TermsAndConditionsDialogController::OnAcceptToggleChange(bool isOn)
{
    _submitButton->SetInteractable(isOn);
}

void TermsAndConditionsDialogController::OnSubmitClick()
{
    _analytics->TrackTermOfUseAcceptEvent();
    GetNode().SetActive(false);
    _accepted.SetResult();
}

void TermsAndConditionsDialogController::OnTermOfUseClick()
{
    _opener->Open(_settings->TermOfUseLink);
    _analytics->TrackClickUrlTermsOfUseEvent();
}

void TermsAndConditionsDialogController::OnPrivacyPolicyClick()
{
    _opener->Open(_settings->PrivacyPolicyLink);
    _analytics->TrackClickUrlPrivacyPolicyEvent();
}
