#pragma once

#include "game/dive/map/marks/DepthSecretsDepthPointView.h"
#include "game/dive/map/marks/DepthSecretsLevelView.h"
#include "game/dive/progress/DepthSecretsRewardService.h"
#include "game/dive/route/DepthSecretsScreenServices.h"

using DepthSecretsLevelsScrollController =
    ItemsNonSizedScrollControllerBase<DepthSecretsLevelModel, DepthSecretsLevelView>;
using DepthSecretsDepthPointsScrollController =
    ItemsNonSizedScrollControllerBase<DepthSecretsDepthPointModel, DepthSecretsDepthPointView>;

// The levels of the map and their views.
class DepthSecretsLevelsSource : public Object,
                                 public IScrollItemsSource<DepthSecretsLevelModel>,
                                 public IScrollViewFactory<DepthSecretsLevelModel, DepthSecretsLevelView>
{
public:
    DepthSecretsLevelsSource(
        const DepthSecretsLevelsService& levels, const DepthSecretsProgressService& progress,
        const DepthSecretsScreenGridService& grid, ScrollViewsPool& pool)
        : _levels(levels),
          _progress(progress),
          _grid(grid),
          _pool(pool)
    {
    }

    int ItemsCount() const override { return _levels.LevelsCount(); }
    int GetStartItemIndex(float position) const override;
    DepthSecretsLevelModel GetModel(int index) const override;
    DepthSecretsLevelView& CreateView(const DepthSecretsLevelModel& model, Node& parent) override;

private:
    DepthSecretsLevelViewStateType GetLevelMarkType(int levelId) const;

    const DepthSecretsLevelsService& _levels;
    const DepthSecretsProgressService& _progress;
    const DepthSecretsScreenGridService& _grid;
    ScrollViewsPool& _pool;
};

// The depth points of the map and their views.
class DepthSecretsDepthPointsSource : public Object,
                                      public IScrollItemsSource<DepthSecretsDepthPointModel>,
                                      public IScrollViewFactory<DepthSecretsDepthPointModel, DepthSecretsDepthPointView>
{
public:
    DepthSecretsDepthPointsSource(
        const DepthSecretsDepthPointsService& depthPoints, const DepthSecretsProgressService& progress,
        const DepthSecretsRewardService& rewards, const DepthSecretsLevelsScreenConfig& config,
        const DepthSecretsScreenGridService& grid, ScrollViewsPool& pool)
        : _depthPoints(depthPoints),
          _progress(progress),
          _rewards(rewards),
          _config(config),
          _grid(grid),
          _pool(pool)
    {
    }

    int ItemsCount() const override { return _depthPoints.DepthPointsCount(); }
    int GetStartItemIndex(float) const override { return _depthPoints.CurrentDepthPoint().Id; }
    DepthSecretsDepthPointModel GetModel(int index) const override;
    DepthSecretsDepthPointView& CreateView(const DepthSecretsDepthPointModel& model, Node& parent) override;

    DepthSecretsDepthPointViewModel CreateViewModel(const DepthSecretsDepthPointModel& model) const;

private:
    const DepthSecretsDepthPointsService& _depthPoints;
    const DepthSecretsProgressService& _progress;
    const DepthSecretsRewardService& _rewards;
    const DepthSecretsLevelsScreenConfig& _config;
    const DepthSecretsScreenGridService& _grid;
    ScrollViewsPool& _pool;
};
