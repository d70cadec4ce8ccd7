#include "app/developer/autoplay/HintUseTask.h"

#include "app/developer/autoplay/DisableTasks.h"
#include "base/random/Picks.h"
#include "engine/frame/Wait.h"
#include "game/hints/choosing/UserChooseHint.h"
#include "game/hints/HintButtonView.h"
#include "game/hints/HintController.h"
#include "game/hints/ItemToHintTypeAdapter.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/WordController.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/player/PlayerSettings.h"

#include <algorithm>

Task<> HintUseTask::Execute(CancelToken token)
{
    _token = token;
    if (_levels->IsPlaying())
        OnLevelStart();
    _events->OnLevelStart.Add(this, &HintUseTask::OnLevelStart);
    _events->OnLevelComplete.Add(this, &HintUseTask::OnLevelComplete);
    co_await UntilCancelled(token);
    _events->OnLevelStart.RemoveAll(this);
    _events->OnLevelComplete.RemoveAll(this);
}

void HintUseTask::OnLevelStart()
{
    _levelCancellation.Cancel();
    _levelCancellation = CancelSource(_token);
    StartUseHints(_levelCancellation.Token());
}

Task<> HintUseTask::StartUseHints(CancelToken token)
{
    // Once the screen is free, the helpers know whether they are available in this level.
    co_await Wait::Until([this] { return _interaction->IsScreenFree(); }, token);
    Buttons buttons = _hints->HintButtons();
    std::erase_if(
        buttons,
        [&](const Ref<HintButtonView>& button)
        {
            return !button->IsEnable() ||
                   std::ranges::count(_settings.HintTypes, button->Type, &ItemToHintTypeAdapter::ConvertBack) == 0;
        });
    while (!buttons.empty())
    {
        co_await UseHint(buttons, token);
        co_await Wait::Seconds(_settings.HintUseInterval, token);
        co_await Wait::Until([this] { return _interaction->IsScreenFree(); }, token);
    }
}

Task<> HintUseTask::UseHint(Buttons buttons, CancelToken token)
{
    const Ref<UserChooseHint> choosing = dynamic_cast<UserChooseHint*>(TryUseHint(*GetRandomItem(buttons, *_random)));
    if (!choosing)
        co_return;
    co_await Wait::Seconds(_settings.HintUserChooseTime, token);
    if (choosing && _levels->IsPlaying())
        OnUserChooseHintUse(*choosing);
}

IHintStrategy* HintUseTask::TryUseHint(HintButtonView& button)
{
    IHintStrategy* strategy = button.FindStrategy();
    if (!strategy || !_levels->IsPlaying())
        return nullptr;
    const int cost = button.IsTutorialHint() ? 0 : strategy->Cost();
    if (!_inventory->HasItem(button.Type) && _player->CoinsCount < cost)
        return nullptr;
    _hints->OnHintClick(&button);
    return strategy;
}

// Stops as soon as the helper has accepted a tap. Further taps would open letters that nobody has paid for.
void HintUseTask::OnUserChooseHintUse(UserChooseHint& strategy)
{
    for (const auto& word : _words->Words())
        if (const auto closed = word->HiddenCharacters(); !closed.empty() && strategy.IsChoosing())
            strategy.OnCharacterClick(*closed.front());
}
