#include "game/dive/map/water/DepthSecretsDecors.h"

#include "kit/widgets/Shapes.h"

DepthSecretsDecorView& DepthSecretsDecorView::Build(Node& parent)
{
    Node& node = parent.AddNode("Decor", Place::Box(0, 0, 0, 0));
    auto& view = node.Add<DepthSecretsDecorView>();
    AddImage(node, Place::Center({80, 170}, {-10, 40}), "scenes/kelp-deep");
    view._coral = AddImage(node, Place::Center({92, 96}, {44, 0}), "");
    view._coral->SetKeepsProportions(true);
    AddImage(node, Place::Center({360, 120}, {-60, -102}), "scenes/rock-deep").GetNode().SetScale({1, -1});
    return view;
}

DepthSecretsDecorView& DepthSecretsDecorView::Setup(const DepthSecretsDecorModel& model)
{
    constexpr std::array corals{"scenes/fan-coral", "scenes/tubes", "scenes/fan-sun", "scenes/fan-pink"};
    _coral->SetPicture(corals[size_t(model.Index) % corals.size()]);
    const Vec2 position = model.ItemTransform.Position;
    GetNode().SetPosition(position);
    GetNode().SetScale({position.X < GetNode().Parent()->Size().X / 2 ? 1.f : -1.f, 1});
    return *this;
}

// Ledges are only at the left and right edge of the map, because they need a wall.
std::vector<DepthSecretsDecorModel> DepthSecretsDecorsGenerator::GenerateItems(Vec2 contentSize)
{
    const DepthSecretsDecorsParameters& decors = _config.DecorsParameters;
    std::vector<DepthSecretsDecorModel> models;
    for (float y = 0; y > -contentSize.Y;)
    {
        y -= _random.Range(decors.MinDecorsInterval, decors.MaxDecorsInterval);
        const Vec2 position{
            _random.NextBool() ? decors.DecorsOffsetFromSides : contentSize.X - decors.DecorsOffsetFromSides, y};
        if (y < -500 && IsClearOfRoute(position))
            models.push_back({{ScrollItemTransform::NonSized(position)}, int(models.size())});
    }
    return models;
}

bool DepthSecretsDecorsGenerator::IsClearOfRoute(Vec2 position) const
{
    const DepthSecretsDataGenerationResult& map = _config.GetGenerationResult();
    const auto isNear = [&](Vec2 from, Vec2 to)
    {
        constexpr float clearance = 170;
        return position.X > std::min(from.X, to.X) - clearance && position.X < std::max(from.X, to.X) + clearance &&
               position.Y > to.Y - clearance && position.Y < from.Y + clearance;
    };
    for (size_t i = 1; i < map.AllLinePositions.size(); ++i)
        if (isNear(
                _grid.GetScreenPosition(map.AllLinePositions[i - 1]), _grid.GetScreenPosition(map.AllLinePositions[i])))
            return false;
    // Below the last depth point there is only the sea floor.
    if (position.Y < _grid.GetScreenPosition(map.AllDepthPoints.back().ModelPosition).Y)
        return false;
    // Rewards float beside the depth points, and the bands have plants of their own there.
    return std::ranges::none_of(
        map.AllDepthPoints,
        [&](const auto& point) { return std::abs(_grid.GetScreenPosition(point.ModelPosition).Y - position.Y) < 220; });
}

DepthSecretsDecorView& DepthSecretsDecorsGenerator::CreateView(const DepthSecretsDecorModel& model, Node& parent)
{
    return _pool.GetFromPool<DepthSecretsDecorView>(parent).Setup(model);
}
