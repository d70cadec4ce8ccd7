#pragma once

#include "game/dive/route/DepthSecretsMapTemplates.h"

class TextResources;

struct DepthSecretsGridParameters
{
    int HorizontalCellsCount = 14;
    float MinBorder = 50;
};

struct DepthSecretsSubmarineParameters
{
    // Where the submarine waits, relative to its stop.
    Vec2 OffsetIfLevelHorizontal{-150, 0};
    Vec2 OffsetIfLevelVertical{-150, 0};
    Vec2 OffsetIfXHorizontalEqualToOne{150, 0};
    float MoveToFirstLevelTime = 1.2f;
    // Path lengths are numbers of points on the line.
    float MinPathLength = 2;
    float TimeOnMinPathLength = 1;
    float MaxPathLength = 8;
    float TimeOnMaxPathLength = 3;

    // Interpolates linearly between the shortest and the longest path, and continues in the same way beyond them.
    float CalculatePathTime(int pathLength) const
    {
        return (MaxPathLength * TimeOnMinPathLength + (TimeOnMaxPathLength - TimeOnMinPathLength) * float(pathLength) -
                MinPathLength * TimeOnMaxPathLength) /
               (MaxPathLength - MinPathLength);
    }
};

struct DepthSecretsDecorsParameters
{
    float MinDecorsInterval = 260;
    float MaxDecorsInterval = 480;
    float DecorsOffsetFromSides = 60;
};

struct DepthSecretsFishesParameters
{
    float MinFishesInterval = 450;
    float MaxFishesInterval = 800;
    // Fish turn at this distance from the sides, or up to MaxFishRandomOffset earlier.
    float FishesOffsetFromSides = 80;
    float FishesSpawnRadius = 70;
    int MinFishesCount = 1;
    int MaxFishesCount = 3;
    float MinFishSpeed = 30;
    float MaxFishSpeed = 60;
    float MaxFishRandomOffset = 200;
    float RotationTime = 0.3f;
};

// The map of the dive and its measures, in canvas units and seconds. It is the same for every player.
class DepthSecretsLevelsScreenConfig : public Object
{
public:
    // One for each crossword.
    static constexpr int LevelsCount = 300;

    explicit DepthSecretsLevelsScreenConfig(const TextResources& resources) : _resources(resources) {}

    const DepthSecretsGridParameters GridParameters;
    const DepthSecretsSubmarineParameters SubmarineParameters;
    const DepthSecretsDecorsParameters DecorsParameters;
    const DepthSecretsFishesParameters FishesParameters;
    const DepthSecretsMapTemplateParameters MapTemplateParameters = DepthSecretsMapTemplateParameters::GameTemplates();

    // The stored map; it is read when it is first asked for.
    const DepthSecretsDataGenerationResult& GetGenerationResult() const;

private:
    const TextResources& _resources;
    mutable std::optional<DepthSecretsDataGenerationResult> _map;
};
