#include "game/rewards/road/MainMenuRewardRoadButtonView.h"

#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/rewards/road/RewardRoadController.h"
#include "game/rewards/road/RewardRoadDialogController.h"
#include "game/screens/MenuColumns.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/time/timers/RealTimeTimerController.h"
#include "kit/time/timers/TimerView.h"

#include <string>

MainMenuRewardRoadButtonView& MainMenuRewardRoadButtonView::AddTo(MenuColumns& menu)
{
    const MenuButton button = menu.AddMenuButton(MenuPlace::Road, "icons/road", "");
    Node& root = button.RoundButton.GetNode();
    root.SetName("RoadButton");
    root.SetActive(false);
    auto& view = root.Add<MainMenuRewardRoadButtonView>();
    button.RoundButton.OnClick.Add(&view, &MainMenuRewardRoadButtonView::OnButtonClick);

    view._timer = button.Note.GetNode();
    button.Note.AddCountdown().SetShortFormats("Timer.Format");
    view._free = AddChip(root, view._timer->GetPlace(), ChipKind::Violet, "Common.Free").GetNode();
    Node& counter = AddChip(root, Place::Center({}, {64, 52}), ChipKind::Kelp, "").GetNode();
    counter.SetName("Steps");
    view._counterText = counter.FindInSubtree<Label>();

    root.Add<ElementUnLocker>(UnLockElementType::RewardRoad, view, UnLockerUpdateEvent::OnMainMenuEnable)
        .SetTutorial(ShowTutorialEventType::OnMainMenuEnable);
    return view;
}

void MainMenuRewardRoadButtonView::OnCreate()
{
    _timer->FindInSubtree<TimerView>()->Initialize(_road->Timer());
}

void MainMenuRewardRoadButtonView::Show(bool isLocked)
{
    GetNode().FindNode("Face")->SetGrey(isLocked);
    GetNode().SetActive(!_road->Config().Steps.IsEmpty());
}

void MainMenuRewardRoadButtonView::UpdateView()
{
    const size_t steps = _road->LocalRewardsConfig().size();
    if (steps == 0)
        return GetNode().SetActive(false);
    _free->SetActive(!_road->IsEnyRewardCollected());
    _timer->SetActive(_road->IsEnyRewardCollected());
    _counterText->SetText(std::to_string(_road->CurrentStep()) + "/" + std::to_string(steps));
}

void MainMenuRewardRoadButtonView::OnButtonClick()
{
    _dialogs->ShowDialog<RewardRoadDialogController>().SetManuallyOpen(true);
}

bool MainMenuRewardRoadButtonView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (!GetNode().IsActive())
        return false;
    _dialogs->ShowDialog<RewardRoadDialogController>().OnClosed.Add([onTutorialConfirm] { onTutorialConfirm(false); });
    return true;
}
