#include "game/aquarium/progress/AquariumProgressController.h"

#include "base/log/Dbg.h"
#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/progress/AquariumProgressAnimator.h"
#include "game/aquarium/progress/AquariumProgressTargetView.h"
#include "game/aquarium/progress/AquariumProgressView.h"
#include "game/aquarium/progress/AquariumRewardContentScreenView.h"
#include "game/aquarium/screen/AquariumViewController.h"
#include "game/aquarium/tank/AquariumView.h"
#include "game/rewards/chests/RewardChestMechanicController.h"

#include <algorithm>
#include <cmath>

AquariumProgressController::AquariumProgressController(
    AquariumViewController& viewController, AquariumProgressView& view)
    : _view(view)
{
    viewController.OnAquariumShow.Add(this, &AquariumProgressController::SetupProgress);
}

void AquariumProgressController::Construct(const AquariumRemoteConfig& config)
{
    // Only targets that have both a place on the bar and a chest can be used.
    _config = config.GetConfigData();
    const size_t count =
        std::min({_config.StarsFactor.size(), _config.ProgressbarRewards.size(), AquariumProgressView::MaxTargets});
    if (count == 0 || count < _config.StarsFactor.size())
        Dbg::LogWarning("[Aquarium]", "Of the targets in aq_config", count, "can be used.");
    _config.StarsFactor.resize(count);
}

std::vector<int> AquariumProgressController::CalculateTargetsValues(
    const std::vector<float>& starsFactor, int totalStars)
{
    std::vector<int> values;
    int sum = 0;
    for (const float factor : starsFactor)
    {
        sum += int(std::floor(std::clamp(factor, 0.f, 1.f) * float(totalStars)));
        values.push_back(std::min(sum, totalStars));
    }
    if (!values.empty())
        values.back() = totalStars;
    return values;
}

void AquariumProgressController::SetupProgress(AquariumView* view)
{
    _aquariumView = view;
    _targetsValue = CalculateTargetsValues(_config.StarsFactor, view->TotalItemsCount());
    _view->SetShown(!view->IsCompleted() && !_targetsValue.empty());
    _view->Setup(_targetsValue, view->UnlockedItemsCount());
    if (_isInView && GetNode().IsActiveInTree())
        Find<AquariumProgressAnimator>()->TryPlayRewards(*view);
}

std::optional<int> AquariumProgressController::ReachedTarget() const
{
    if (!_aquariumView || _aquariumView->Id != _settings->CurrentAquarium().AquariumId || _targetsValue.empty())
        return {};
    const int last = int(_targetsValue.size()) - 1;
    const int target = std::max(0, _settings->CurrentTargetIndex.Get());
    // A newer document may have fewer chests than the player has opened already. They still need the last one, because
    // it opens the next aquarium.
    if (target > last && !_aquariums->TryGetRelativeAquariumId(_aquariumView->Id, 1))
        return {};
    const int due = std::min(target, last);
    return _aquariumView->UnlockedItemsCount() >= _targetsValue[size_t(due)] ? std::optional(due) : std::nullopt;
}

std::optional<AquariumRewardData> AquariumProgressController::GetRewards()
{
    const std::optional<int> target = ReachedTarget();
    if (!target)
        return {};
    const std::optional<AquariumId> unlocked = CompleteTarget(*target);
    return AquariumRewardData{unlocked, ShowRewardScreen(*target)};
}

std::optional<AquariumId> AquariumProgressController::CompleteTarget(int targetIndex)
{
    const std::optional<AquariumId> next = _aquariums->TryGetRelativeAquariumId(_aquariumView->Id, 1);
    if (!next || targetIndex + 1 < int(_targetsValue.size()))
    {
        _settings->CurrentTargetIndex = targetIndex + 1;
        return {};
    }
    _settings->HasAquariumShowcaseNotification = true;
    _settings->CurrentAquariumIndex = _aquariums->GetAquariumIndexById(*next);
    _settings->CurrentTargetIndex = 0;
    _settings->UpdateAquariumAvailableItemsCount();
    return next;
}

RewardScreenController& AquariumProgressController::ShowRewardScreen(int targetIndex)
{
    RewardScreenController& screen = _chests->GetRewardScreen<AquariumRewardContentScreenView>(
        _chests->CreateChest(_config.ProgressbarRewards[size_t(targetIndex)]), CurrencySourceType::Meta,
        RewardedPlacements::RewardChestInAquariums);
    screen.ShowScreen(
        _view->GetTargetById(targetIndex).ChestPosition(), CurrencySourceType::Meta, CurrencyMonetizationType::Free,
        true, {});
    _analytics->TrackAquariumChestProgress(targetIndex);
    return screen;
}
