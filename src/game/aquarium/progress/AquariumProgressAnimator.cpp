#include "game/aquarium/progress/AquariumProgressAnimator.h"

#include "engine/frame/Wait.h"
#include "game/aquarium/dialogs/AquariumEndDialogController.h"
#include "game/aquarium/progress/AquariumCompleteController.h"
#include "game/aquarium/progress/AquariumProgressController.h"
#include "game/aquarium/progress/AquariumProgressView.h"
#include "game/aquarium/progress/AquariumRewardContentScreenView.h"
#include "game/aquarium/screen/AquariumHeaderController.h"
#include "game/aquarium/tank/AquariumTemplatesConfig.h"
#include "game/aquarium/tank/AquariumView.h"
#include "game/aquarium/tank/BaseAquariumObjectView.h"
#include "game/rewards/screen/RewardScreenController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/flying/FlyInArc.h"
#include "kit/sound/SoundManager.h"

#include <optional>

AquariumProgressAnimator::AquariumProgressAnimator(
    AquariumHeaderController& header, AquariumProgressView& progressView, AquariumCompleteController& complete)
    : _header(header),
      _progressView(progressView),
      _complete(complete)
{
}

Callback<> AquariumProgressAnimator::Sound(AudioName name) const
{
    return {_sounds.Get(), [name](SoundManager& sounds) { sounds.PlaySound(name); }};
}

void AquariumProgressAnimator::PlayItemUnlockAnimation(AquariumView& view, const BaseAquariumObjectView& item)
{
    const int before = view.UnlockedItemsCount();
    const auto playRewards = [aquarium = Ref<AquariumView>(view)](AquariumProgressAnimator& self)
    {
        if (aquarium)
            self.TryPlayRewards(*aquarium);
    };
    Sequence sequence;
    sequence.Append(view.UnlockItem(item.ItemInfo()))
        .Append(PlayStarCollectAnimation(item.ActualPosition(), before, before + ProgressPerItem))
        .Append(_progressView->PlayTargetsUnlock(before, before + ProgressPerItem))
        .HoldInput(*_input, *this)
        .OnComplete(this, playRewards);
}

Sequence AquariumProgressAnimator::PlayStarCollectAnimation(Vec2 from, int oldProgress, int newProgress)
{
    auto& effect = _pool->GetFromPool<CustomCollectEffect>(GetNode());
    effect.Initialize({.Icon = "icons/star", .IconSize = {112, 112}});
    _sounds->PlaySound(AudioName::BingoBallHide);

    const auto addProgress = [=](AquariumProgressView& view) { view.PlayAddProgress(oldProgress, newProgress); };
    Sequence sequence;
    return sequence.AppendCallback(Sound(AudioName::BingoBallHide))
        .Append(effect.PlayCollectAnimation(
            from, _progressView->CounterPosition(), 1, Sound(AudioName::CustomEventItemFly),
            {_progressView.Get(), addProgress}))
        .OnKill(_pool->MakeReturnCallback(effect));
}

void AquariumProgressAnimator::TryPlayRewards(const AquariumView& view)
{
    const std::optional<AquariumRewardData> rewards = Find<AquariumProgressController>()->GetRewards();
    if (!rewards)
        return;
    RewardScreenController& screen = rewards->RewardScreen;
    if (view.IsCompleted() && _aquariums->IsLastAquarium(view.Id))
        screen.OnHide.Add(
            _dialogs.Get(), [](DialogsManager& dialogs) { dialogs.ShowDialog<AquariumEndDialogController>(); });
    const std::optional<AquariumId> id = rewards->UnlockedAquariumId;
    if (!id)
        return;
    const PoolRef<CustomCollectView> collectView = SetAquariumInRewards(*id, screen);
    screen.OnHide.Add(this, [=](AquariumProgressAnimator& self) { self.CelebrateAquarium(*id, collectView); });
}

CustomCollectView& AquariumProgressAnimator::SetAquariumInRewards(AquariumId id, RewardScreenController& screen)
{
    auto& collectView = _pool->GetFromPool<CustomCollectView>(GetNode());
    collectView.Setup(
        {.Icon = AquariumTemplatesConfig::Get(id).Icon,
         .IconSize = {168, 168},
         .Message = _texts->LocalizedString(AquariumTitleKey(id)),
         .IsMessageBelow = true});
    collectView.GetNode().SetOpacity(1);
    dynamic_cast<AquariumRewardContentScreenView&>(screen.ContentView()).SetCustomViewItem(collectView);
    return collectView;
}

// The new aquarium flies to the button for all aquariums, then the full one is celebrated.
Task<> AquariumProgressAnimator::CelebrateAquarium(AquariumId id, PoolRef<CustomCollectView> collectView)
{
    constexpr float flightDuration = 0.8f;
    constexpr float pause = 0.8f;
    const InputController::Hold hold(*_input, "AquariumProgressAnimator");
    collectView->Setup({.Icon = AquariumTemplatesConfig::Get(id).Icon, .IconSize = {168, 168}});
    collectView->GetNode().SetActive(true);
    _sounds->PlaySound(AudioName::ShellFly);
    Sequence flight;
    flight
        .Append(FlyInArc(*collectView, _header->ShowcaseButtonTransform().WorldCenter(), -1, flightDuration)
                    .SetEase(Ease::InQuad))
        .Join(Tween::Scale(*collectView, 0.5f, flightDuration).SetEase(Ease::InQuad));
    co_await flight.Wait();

    _sounds->PlaySound(AudioName::CustomEventItemCollect);
    _header->PlayAllAquariumsUpdate();
    _pool->ReturnToPool(*collectView);
    co_await Wait::Seconds(pause);
    co_await _complete->CompleteAquarium(id).Wait();
}
