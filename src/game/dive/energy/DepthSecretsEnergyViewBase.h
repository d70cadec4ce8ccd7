#pragma once

#include "game/dive/DepthSecretsAnimationConfigs.h"
#include "game/dive/energy/DepthSecretsEnergyViewParts.h"

class Image;
class SoundManager;
class UIElementsPool;

// Shows the energy. What time brings it shows by itself; whoever spends or gives some plays that on it.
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
    // The price of a level clicks away.
    Sequence SynchronizeViewEnergyOnLevelStart();
    // Energy that was credited before flies in, drawn below that node.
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

// A counter that is as full as the energy, with the timer below it.
class DepthSecretsEnergyBarView : public DepthSecretsEnergyViewBase
{
public:
    using DepthSecretsEnergyViewBase::DepthSecretsEnergyViewBase;

    // The place needs no size.
    static DepthSecretsEnergyBarView& Build(Node& parent, const Place& place, DepthSecretsTimerPlacement placement);

    void UpdateView();

protected:
    void OnEnergySetting(int currentEnergy, int maxEnergy) override;

private:
    Ref<Image> _bar;
};
