#include "game/dive/map/marks/DepthSecretsMarkLayers.h"

int DepthSecretsLevelsSource::GetStartItemIndex(float) const
{
    const DepthSecretsElement start = _progress.DepthPointOrFirstLevel();
    const auto* point = std::get_if<DepthSecretsDepthPointModel>(&start);
    return point ? point->LevelId : RouteStopOf(start).Id;
}

DepthSecretsLevelModel DepthSecretsLevelsSource::GetModel(int index) const
{
    DepthSecretsLevelModel level = _levels.GetLevel(index);
    level.ItemTransform = ScrollItemTransform::NonSized(_grid.GetScreenPosition(level.ModelPosition));
    return level;
}

DepthSecretsLevelView& DepthSecretsLevelsSource::CreateView(const DepthSecretsLevelModel& model, Node& parent)
{
    return _pool.GetFromPool<DepthSecretsLevelView>(parent).Setup(
        {model.Id, model.ItemTransform.Position, GetLevelMarkType(model.Id)});
}

DepthSecretsLevelViewStateType DepthSecretsLevelsSource::GetLevelMarkType(int levelId) const
{
    using enum DepthSecretsLevelViewStateType;
    if (const DepthSecretsDepthPointModel* point = _progress.TryGetAsDepthPoint())
        return point->LevelId < levelId ? Locked : Passed;
    return levelId < _levels.CurrentLevelId() ? Passed : levelId == _levels.CurrentLevelId() ? Current : Locked;
}

DepthSecretsDepthPointModel DepthSecretsDepthPointsSource::GetModel(int index) const
{
    DepthSecretsDepthPointModel point = _depthPoints.GetById(index);
    point.ItemTransform = ScrollItemTransform::NonSized(_grid.GetScreenPosition(point.ModelPosition));
    return point;
}

DepthSecretsDepthPointView& DepthSecretsDepthPointsSource::CreateView(
    const DepthSecretsDepthPointModel& model, Node& parent)
{
    return _pool.GetFromPool<DepthSecretsDepthPointView>(parent).Setup(CreateViewModel(model));
}

DepthSecretsDepthPointViewModel DepthSecretsDepthPointsSource::CreateViewModel(
    const DepthSecretsDepthPointModel& model) const
{
    DepthSecretsDepthPointViewModel view{model.Depth(), model.ItemTransform.Position};
    if (_progress.CurrentElement() == DepthSecretsElement(model) ||
        model.Depth() < _depthPoints.GetCurrentLevelNextDepthPoint().Depth())
        view.ViewStateType = DepthSecretsDepthPointViewStateType::Passed;
    if (_rewards.IsDepthPointWithReward(model))
        view.RewardTypes = _rewards.Reward()->PositiveRewardTypes();
    view.RewardConfig = _config.MapTemplateParameters.GetRewardConfig(model, int(view.RewardTypes.size()));
    return view;
}
