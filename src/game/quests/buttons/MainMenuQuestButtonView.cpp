#include "game/quests/buttons/MainMenuQuestButtonView.h"

#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/quests/dialog/QuestsDialogController.h"
#include "game/quests/QuestsController.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/screens/MenuColumns.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/panels/Chips.h"

MainMenuQuestButtonView& MainMenuQuestButtonView::AddTo(MenuColumns& menu)
{
    const MenuButton button = menu.AddMenuButton(MenuPlace::Quests, "icons/quests", "MainMenu.Quests");
    Node& root = button.RoundButton.GetNode();
    root.SetName("QuestsButton");
    root.SetActive(false);
    auto& view = root.Add<MainMenuQuestButtonView>();
    view._badge = AddBadge(root, "");
    button.RoundButton.OnClick.Add(
        &view, [](MainMenuQuestButtonView& self) { self._dialogs->ShowDialog<QuestsDialogController>(); });
    root.Add<ElementUnLocker>(UnLockElementType::Quests, view, UnLockerUpdateEvent::OnMainMenuEnable);
    return view;
}

void MainMenuQuestButtonView::Construct(QuestsPlayerSettings& settings)
{
    settings.OnStateChanged.Add(this, &MainMenuQuestButtonView::UpdateView);
}

void MainMenuQuestButtonView::Unlock()
{
    _controller->OnUnlock();
    UpdateView();
}

void MainMenuQuestButtonView::UpdateView()
{
    const int count = _quests->CountWaitingRewards();
    _badge->GetNode().Parent()->SetActive(count > 0);
    _badge->SetText(std::to_string(count));
}
