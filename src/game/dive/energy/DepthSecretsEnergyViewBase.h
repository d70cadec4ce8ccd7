#pragma once

#include "game/dive/DepthSecretsAnimationConfigs.h"
#include "game/dive/energy/DepthSecretsEnergyViewParts.h"

class Image;
class SoundManager;
class UIElementsPool;

// Shows the energy. It follows by itself when energy refills over time. Code that spends or adds energy has to play
// that change here.
class DepthSecretsEnergyViewBase : public Component
{
public:
    DepthSecretsEnergyViewBase(DepthSecretsEnergyTextView& text, DepthSecretsEnergyIconView& icon)
        : _text(text),
          _icon(icon)
    {
    }

    void Construct();
    void OnEnable() override { SynchronizeInstant(); }

    void SynchronizeInstant();
    Sequence SynchronizeViewEnergy();
    // Counts down by the price of a level, with a click for each unit.
    Sequence SynchronizeViewEnergyOnLevelStart();
    // Plays energy flying to the counter, as children of the parent. It must have been credited before.
    Sequence PlayCollectEnergyAnimation(Node& parent, const DepthSecretsEnergyViewModel& flight);

    Tween GetAppearAnimation(float time);
    Tween GetHideAnimation(float time) { return Tween::Fade(this, 0, time); }

protected:
    virtual void OnEnergySetting(int /*currentEnergy*/, int /*maxEnergy*/) {}
    IDepthSecretsEnergyTimerController& Timer() const { return *_timer; }

private:
    void SetEnergy(int energy);
    void AddDeltaEnergy(int delta) { SetEnergy(_text->AddEnergyInstant(delta)); }
    void OnEnergyRestoredOnNewDay();
    void OnEnergySpent(int energy);
    void PulseEnergyIcon(const DepthSecretsEnergyAnimationData& data);

    static constexpr DepthSecretsEnergyAnimationConfig Animation{};

    Ref<DepthSecretsEnergyTextView> _text;
    Ref<DepthSecretsEnergyIconView> _icon;
    Service<UIElementsPool> _pool;
    Service<DepthSecretsEnergyRepository> _energy;
    Service<IDepthSecretsEnergyTimerController> _timer;
    Service<SoundManager> _sounds;
};

// A counter with a bar that shows how full the energy is, and with the timer below it.
class DepthSecretsEnergyBarView : public DepthSecretsEnergyViewBase
{
public:
    using DepthSecretsEnergyViewBase::DepthSecretsEnergyViewBase;

    // The place needs no size, because the counter has its own.
    static DepthSecretsEnergyBarView& Build(Node& parent, const Place& place, DepthSecretsTimerPlacement placement);

    void UpdateView();

protected:
    void OnEnergySetting(int currentEnergy, int maxEnergy) override;

private:
    Ref<Image> _bar;
};
