#include "game/dive/energy/DepthSecretsEnergyViewBase.h"

#include "engine/tweens/Tweens.h"
#include "game/dive/energy/DepthSecretsEnergyController.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "kit/effects/swarms/CollectEffects.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/progress/Counter.h"
#include "kit/widgets/Shapes.h"

void DepthSecretsEnergyViewBase::Construct()
{
    _energy->EnergyChangedOnTime.Add(
        this,
        [](DepthSecretsEnergyViewBase& self, int delta)
        {
            if (self.IsEnabled())
                self.AddDeltaEnergy(delta);
        });
    _energy->RestoredOnNewDay.Add(this, &DepthSecretsEnergyViewBase::OnEnergyRestoredOnNewDay);
    _timer->Enabled.Add(this, &DepthSecretsEnergyViewBase::SynchronizeInstant);
}

// Hidden views do nothing here, because they are updated when they are shown.
void DepthSecretsEnergyViewBase::SynchronizeInstant()
{
    if (IsEnabled())
        SetEnergy(_text->SetEnergyInstant(_energy->CurrentEnergy()));
}

void DepthSecretsEnergyViewBase::SetEnergy(int energy)
{
    OnEnergySetting(energy, _energy->MaxEnergy());
}

void DepthSecretsEnergyViewBase::OnEnergyRestoredOnNewDay()
{
    if (IsEnabled())
        SynchronizeViewEnergy();
}

Sequence DepthSecretsEnergyViewBase::SynchronizeViewEnergy()
{
    return _text->UpdateEnergyAnimated(Animation.Default.AnimationTime, {this, &DepthSecretsEnergyViewBase::SetEnergy});
}

Sequence DepthSecretsEnergyViewBase::SynchronizeViewEnergyOnLevelStart()
{
    const auto onUnit = [isFirst = std::make_shared<bool>(true)](DepthSecretsEnergyViewBase& self, int energy)
    {
        if (std::exchange(*isFirst, false))
            self._sounds->PlaySound(AudioName::DepthSecretsEnergyDown);
        self.OnEnergySpent(energy);
    };
    return _text->UpdateEnergyAnimated(Animation.StartLevel.AnimationTime, {this, onUnit});
}

void DepthSecretsEnergyViewBase::OnEnergySpent(int energy)
{
    SetEnergy(energy);
    PulseEnergyIcon(Animation.StartLevel);
    _sounds->PlaySound(AudioName::DepthSecretsEnergyClick);
}

Sequence DepthSecretsEnergyViewBase::PlayCollectEnergyAnimation(Node& parent, const DepthSecretsEnergyViewModel& flight)
{
    const auto onHit =
        [yield = flight.YieldEnergy(), isFirst = std::make_shared<bool>(true)](DepthSecretsEnergyViewBase& self)
    {
        if (std::exchange(*isFirst, false))
            self._sounds->PlaySound(AudioName::EnergyCollect);
        self.AddDeltaEnergy(yield);
        self.PulseEnergyIcon(Animation.Default);
    };
    auto& effect = _pool->GetFromPool<CollectCollectableEnergyEffect>(parent);
    return effect
        .PlayAnimation(
            flight.GenerateSpawnPositions(_pool->RandomSource), _icon->GetNode(), Animation.EffectJumpPower,
            {this, onHit}, {})
        .OnKill(_pool->MakeReturnCallback(effect))
        .OnKill(this, &DepthSecretsEnergyViewBase::SynchronizeInstant);
}

void DepthSecretsEnergyViewBase::PulseEnergyIcon(const DepthSecretsEnergyAnimationData& data)
{
    _icon->PulseIcon(data.MaxIconScale, data.OneDirectionIconScaleTime);
}

Tween DepthSecretsEnergyViewBase::GetAppearAnimation(float time)
{
    GetNode().SetOpacity(0);
    return Tween::Fade(this, 1, time);
}

DepthSecretsEnergyBarView& DepthSecretsEnergyBarView::Build(
    Node& parent, const Place& place, DepthSecretsTimerPlacement placement)
{
    Counter& counter = AddCounter(parent, place, "icons/energy");
    Node& node = counter.GetNode();
    node.SetName("EnergyCounter");
    auto& view = node.Add<DepthSecretsEnergyBarView>(
        counter.Number().GetNode().Add<DepthSecretsEnergyTextView>(true),
        counter.Icon().GetNode().Add<DepthSecretsEnergyIconView>());
    view._bar = AddImage(node, Place::Fill(8, 8, 8, 8), "panels/plain-pill", Colors::TileToday);
    view._bar->GetNode().MoveToBack();
    DepthSecretsEnergyTimerView::Build(node, Place::Bottom({160, 52}, -64), placement);
    return view;
}

void DepthSecretsEnergyBarView::UpdateView()
{
    Timer().ForceUpdate();
    SynchronizeInstant();
}

void DepthSecretsEnergyBarView::OnEnergySetting(int currentEnergy, int maxEnergy)
{
    const float fill = maxEnergy > 0 ? std::min(float(currentEnergy) / float(maxEnergy), 1.f) : _bar->Fill();
    Tweens::Kill(_bar);
    if (fill != _bar->Fill())
        Tween::Fill(_bar, fill, 0.1f);
}
