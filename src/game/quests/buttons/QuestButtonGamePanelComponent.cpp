#include "game/quests/buttons/QuestButtonGamePanelComponent.h"

#include "engine/frame/Wait.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/GameLevelController.h"
#include "game/quests/buttons/GameScreenQuestsButtonView.h"
#include "game/quests/QuestsManager.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"

void QuestButtonGamePanelComponent::Construct(LevelEvents& levelEvents, GlobalEventManager& events)
{
    events.OnQuestComplete.Add(this, &QuestButtonGamePanelComponent::OnQuestChanged);
    levelEvents.OnLevelClear.Add(this, &QuestButtonGamePanelComponent::StopWaiting);
    Find<ElementUnLocker>()->OnUpdated.Add(this, [](QuestButtonGamePanelComponent& self) { self.ShowTutorial(0.5f); });
}

void QuestButtonGamePanelComponent::OnQuestChanged()
{
    if (!_levels->IsPlaying())
        return;
    Find<GameScreenQuestsButtonView>()->UpdateView();
    ShowTutorial(0);
}

Task<> QuestButtonGamePanelComponent::ShowTutorial(float delaySeconds)
{
    StopWaiting();
    if (Find<ElementUnLocker>()->IsElementTutorialShown() || _quests->CountWaitingRewards() == 0)
        co_return;
    const CancelToken token = _waiting.Token();
    co_await Wait::Seconds(delaySeconds, token);
    // A dialog may still be open, for example if the helm or a video has completed the quest.
    co_await _dialogs->UntilScreenStaysFree(token);
    if (_levels->IsPlaying() && _quests->CountWaitingRewards() > 0)
        _tutorials->ShowTutorialQueued(ShowTutorialEventType::OnQuestComplete, false);
}

void QuestButtonGamePanelComponent::StopWaiting()
{
    _waiting.Cancel();
    _waiting = CancelSource();
}
