#include "game/dive/energy/DepthSecretsEnergyViewParts.h"

#include "base/random/Random.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "game/dive/energy/DepthSecretsEnergyController.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "kit/effects/swarms/Scatter.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Chips.h"

int DepthSecretsEnergyTextView::SetEnergyInstant(int energy)
{
    return _counting.IsEnded() ? SetEnergyInstantPrivate(energy) : _currentViewEnergy;
}

int DepthSecretsEnergyTextView::AddEnergyInstant(int energy)
{
    const int sum = _currentViewEnergy + energy;
    return SetEnergyInstantPrivate(energy > 0 ? std::min(sum, _energy->CurrentEnergy()) : sum);
}

int DepthSecretsEnergyTextView::SetEnergyInstantPrivate(int energy)
{
    Find<Label>()->SetText(FormatEnergy(energy));
    return _currentViewEnergy = energy;
}

std::string DepthSecretsEnergyTextView::FormatEnergy(int current) const
{
    return _isShowMaxEnergy ? Format("{0}/{1}", current, _energy->MaxEnergy()) : std::to_string(current);
}

Sequence DepthSecretsEnergyTextView::UpdateEnergyAnimated(float time, const Callback<int>& onEnergySetting)
{
    _counting.Complete();
    const int difference = _energy->CurrentEnergy() - _currentViewEnergy;
    // Only the last steps of a large change are counted one by one.
    const int steps = std::min(std::abs(difference), DepthSecretsEnergyViewModel::MaxParticles);
    const int delta = difference > 0 ? 1 : -1;
    Sequence counting;
    for (int left = steps - 1; left >= 0; --left)
    {
        const auto step = [onEnergySetting, behind = left * delta](DepthSecretsEnergyTextView& self)
        { onEnergySetting(self.SetEnergyInstantPrivate(self._energy->CurrentEnergy() - behind)); };
        counting.AppendCallback(this, step).AppendInterval(time / float(steps));
    }
    _counting = steps > 0 ? Tween(counting) : Tween();
    return counting;
}

void DepthSecretsEnergyIconView::PulseIcon(float maxScale, float oneDirectionScaleTime)
{
    Tweens::Kill(this);
    Sequence()
        .Append(Tween::Scale(this, maxScale, oneDirectionScaleTime))
        .Append(Tween::Scale(this, 1, oneDirectionScaleTime))
        .SetTag(this);
}

DepthSecretsEnergyTimerView& DepthSecretsEnergyTimerView::Build(
    Node& parent, const Place& place, DepthSecretsTimerPlacement placement)
{
    auto& view = parent.AddNode("EnergyTimer", place).Add<DepthSecretsEnergyTimerView>();
    view._placement = placement;
    Chip& chip = AddChip(view.GetNode(), Place::Center({}), ChipKind::White, "00:00", "icons/clock");
    view._timerView = chip.AddCountdown();
    view._timerView->AddTimerObject(chip.GetNode());
    return view;
}

void DepthSecretsEnergyTimerView::Construct(IDepthSecretsEnergyTimerController& timer, DepthSecretsRemoteConfig& config)
{
    _timerView->Initialize(timer);
    timer.TimerUpdated.Add(this, &DepthSecretsEnergyTimerView::OnTimerUpdated);
    InitializeVisibility(config.GetConfigData());
    config.OnRemoteConfigLoadedEvent.Add(this, &DepthSecretsEnergyTimerView::OnConfigUpdate);
}

void DepthSecretsEnergyTimerView::InitializeVisibility(const DepthSecretsConfig& config)
{
    GetNode().SetActive(config.ViewConfig.GetTimerVisibility(_placement));
}

void DepthSecretsEnergyTimerView::OnConfigUpdate(const DepthSecretsConfig& config)
{
    if (!std::exchange(_isConfigApplied, true))
        InitializeVisibility(config);
}

void DepthSecretsEnergyTimerView::OnTimerUpdated(const DepthSecretsTimerUpdatedEventArgs& args)
{
    UpdateTimer(args.IsForceUpdateTimer);
}

void DepthSecretsEnergyTimerView::UpdateTimer(bool isSetInitialTime)
{
    _timerView->UpdateTimer(isSetInitialTime);
}

std::vector<Vec2> DepthSecretsEnergyViewModel::GenerateSpawnPositions(Random& random) const
{
    return Scatter(StartPosition, RandomOffset, std::min(EnergyAmount, MaxParticles), random);
}
