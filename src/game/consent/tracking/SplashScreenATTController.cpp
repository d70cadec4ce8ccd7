#include "game/consent/tracking/SplashScreenATTController.h"

#include "base/log/Dbg.h"
#include "engine/controls/ClickArea.h"
#include "engine/nodes/Scene.h"
#include "game/analytics/AppAnalytics.h"
#include "game/consent/tracking/PreAttDialogAnimator.h"
#include "game/consent/tracking/PreATTDialogRemoteConfig.h"
#include "game/consent/tracking/PreAttDialogView.h"
#include "kit/widgets/panels/DialogPanel.h"
#include "kit/widgets/panels/Emblem.h"

SplashScreenATTController& SplashScreenATTController::Build(Node& parent)
{
    Node& node = parent.AddNode("PreAttDialog");
    node.Add<PreAttDialogAnimator>().Init();
    return node.Add<SplashScreenATTController>();
}

void SplashScreenATTController::AddPanel()
{
    AddColorRect(GetNode(), Place::Fill(), Colors::Dim).GetNode().Add<ClickArea>();
    DialogPanel& panel = AddDialogPanel(GetNode(), {.Height = 880, .Title = "", .HasClose = false});
    Image& art = AddEmblem(panel.GetNode(), 200, 200, "icons/privacy");
    Label& description = AddParagraph(panel.GetNode(), Place::TopRow(248, DialogHeadHeight + 224, 64, 64));
    GetNode().Add<PreAttDialogView>(art, panel.Title(), description);
    Button& button =
        AddButton(panel.GetNode(), Place::Bottom({560, 152}, 56), Coral, "Common.Ok", {.Text = Style::Title});
    button.OnClick.Add(this, [](SplashScreenATTController& self) { self._panelClosed.SetResult(); });
    GetNode().GetScene().Create(GetNode());
}

Task<> SplashScreenATTController::RequestATT(bool isConsentRequired)
{
    const bool isApplied = co_await _provider->RequestATT(*this, isConsentRequired);
    Dbg::Log(ATTTag, Format("IsATTApply {0}", isApplied));
}

Task<> SplashScreenATTController::ShowPre()
{
    const PreATTDialogConfig& config = _config->GetConfigData();
    if (!config.Enabled)
        co_return;
    if (!Find<PreAttDialogView>())
        AddPanel();
    Find<PreAttDialogView>()->Setup(config.Art);
    _panelClosed = {};
    Find<PreAttDialogAnimator>()->ShowDialog();
    _analytics->TrackPreATTDialogOpen();
    co_await _panelClosed.GetTask();
    _analytics->TrackPreATTDialogClose();
    co_await Find<PreAttDialogAnimator>()->HideDialog().Wait();
    GetNode().SetActive(false);
}
