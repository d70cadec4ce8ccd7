#include "game/quests/buttons/GameScreenQuestsButtonView.h"

#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/quests/buttons/QuestButtonGamePanelComponent.h"
#include "game/quests/dialog/QuestsDialogController.h"
#include "game/quests/QuestsController.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/tutorials/GameElementTutorial.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"

GameScreenQuestsButtonView& GameScreenQuestsButtonView::Build(Node& parent, const Place& place)
{
    Node& root = parent.AddNode("Quests", place);
    root.SetActive(false);
    auto& view = root.Add<GameScreenQuestsButtonView>();
    Button& button = AddRoundButton(root, Place::Center(place.SizeDelta), "icons/quests");
    button.OnClick.Add(&view, &GameScreenQuestsButtonView::OnClickButton);
    view._button = button.GetNode();
    view._button->SetName("QuestsButton");
    view._badge = AddBadge(*view._button, "");
    view._badge->GetNode().Parent()->SetPosition({28, 24});
    view._tutorial = GameElementTutorial::AddTo(root, -340, "Quests.Tutorial.Button");
    root.Add<ElementUnLocker>(UnLockElementType::Quests, view, UnLockerUpdateEvent::OnLevelStart)
        .SetTutorial(ShowTutorialEventType::OnQuestComplete);
    root.Add<QuestButtonGamePanelComponent>();
    return view;
}

void GameScreenQuestsButtonView::Construct(LevelEvents& levels)
{
    levels.OnLevelStart.Add(this, &GameScreenQuestsButtonView::OnLevelStart);
}

void GameScreenQuestsButtonView::OnLevelStart()
{
    Tweens::Kill(this);
    const bool isAlwaysThere = _settings->IsDialogTutorialShown && _config->GameScreenQuestButtonAlwaysShow();
    _button->SetActive(isAlwaysThere || _quests->CountWaitingRewards() > 0);
    _button->SetScale(1);
    _badge->GetNode().Parent()->SetOpacity(1);
    UpdateView();
}

void GameScreenQuestsButtonView::UpdateView()
{
    const int count = _quests->CountWaitingRewards();
    _badge->GetNode().Parent()->SetActive(count > 0);
    _badge->SetText(std::to_string(count));
    if (count > 0 && !_button->IsActive())
        AnimateActivation();
}

void GameScreenQuestsButtonView::AnimateActivation()
{
    Node& badge = *_badge->GetNode().Parent();
    _button->SetActive(true);
    _button->SetScale(0);
    badge.SetOpacity(0);
    _sounds->PlaySound(AudioName::QuestsViewAppear);
    Sequence pop;
    pop.Append(Tween::Scale(_button, 1.3f, 0.2f))
        .Append(Tween::Scale(_button, 1, 0.1f))
        .Append(Tween::Fade(badge, 1, 0.2f))
        .SetTag(this);
}

void GameScreenQuestsButtonView::OnClickButton()
{
    _dialogs->ShowDialog<QuestsDialogController>();
    const Callback<bool> confirm = _onTutorialConfirm;
    ResetTutorial();
    confirm(false);
}

bool GameScreenQuestsButtonView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (_quests->CountWaitingRewards() == 0)
        return false;
    _onTutorialConfirm = onTutorialConfirm;
    _tutorial->ShowTutorial();
    _analytics->TrackQuestTutorialShowEvent(true);
    return true;
}

void GameScreenQuestsButtonView::ResetTutorial()
{
    _tutorial->HideTutorial();
    _onTutorialConfirm = {};
}

void GameScreenQuestsButtonView::Unlock()
{
    _controller->OnUnlock();
}
