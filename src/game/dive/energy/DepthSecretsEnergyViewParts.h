#pragma once

#include "engine/nodes/Component.h"
#include "engine/nodes/Place.h"
#include "engine/tweens/Sequence.h"
#include "game/dive/DepthSecretsRemoteConfig.h"

class DepthSecretsEnergyRepository;
class IDepthSecretsEnergyTimerController;
class Random;
class TimerView;
struct DepthSecretsTimerUpdatedEventArgs;

// The number on the label of its node. It can lag behind the balance while something flies.
class DepthSecretsEnergyTextView : public Component
{
public:
    explicit DepthSecretsEnergyTextView(bool isShowMaxEnergy) : _isShowMaxEnergy(isShowMaxEnergy) {}

    // Both return the number that is shown. SetEnergyInstant does not interrupt a number that is still counting.
    int SetEnergyInstant(int energy);
    int AddEnergyInstant(int energy);
    // Counts to the current energy one by one. The first step comes at once.
    Sequence UpdateEnergyAnimated(float time, const Callback<int>& onEnergySetting);

private:
    int SetEnergyInstantPrivate(int energy);
    std::string FormatEnergy(int current) const;

    Service<const DepthSecretsEnergyRepository> _energy;
    const bool _isShowMaxEnergy;
    int _currentViewEnergy = 0;
    Tween _counting;
};

class DepthSecretsEnergyIconView : public Component
{
public:
    void PulseIcon(float maxScale, float oneDirectionScaleTime);
};

// The time until the next energy. The document decides in which places it is shown.
class DepthSecretsEnergyTimerView : public Component
{
public:
    static DepthSecretsEnergyTimerView& Build(Node& parent, const Place& place, DepthSecretsTimerPlacement placement);

    void Construct(IDepthSecretsEnergyTimerController& timer, DepthSecretsRemoteConfig& config);

    void UpdateTimer(bool isSetInitialTime);

private:
    void InitializeVisibility(const DepthSecretsConfig& config);
    void OnConfigUpdate(const DepthSecretsConfig& config);
    void OnTimerUpdated(const DepthSecretsTimerUpdatedEventArgs& args);

    DepthSecretsTimerPlacement _placement = DepthSecretsTimerPlacement::Other;
    Ref<TimerView> _timerView;
    bool _isConfigApplied = false;
};

// One flight of energy to a counter.
struct DepthSecretsEnergyViewModel
{
    static constexpr int MaxParticles = 25;

    Vec2 StartPosition;
    // In world units.
    Vec2 RandomOffset;
    int EnergyAmount = 0;

    int GetParticlesCount() const { return std::clamp(EnergyAmount, 1, MaxParticles); }
    // How much energy each flying icon stands for.
    int YieldEnergy() const { return EnergyAmount / GetParticlesCount(); }
    std::vector<Vec2> GenerateSpawnPositions(Random& random) const;
};
