#include "game/dive/map/water/DepthSecretsFishes.h"

#include "game/dive/map/water/DepthSecretsMapTicker.h"
#include "kit/widgets/Shapes.h"

namespace
{
// They look to the left.
constexpr std::array MapFishes{
    "creatures/fish-sun", "creatures/fish-violet", "creatures/fish-coral", "creatures/fish-pink"};
// The first of a swarm is the largest.
constexpr std::array MapFishSizes{84.f, 56.f, 48.f};
}

DepthSecretsFishView& DepthSecretsFishView::Build(Node& parent)
{
    Node& node = AddImage(parent, Place::Center({}), "").GetNode();
    node.SetName("Fish");
    return node.Add<DepthSecretsFishView>();
}

DepthSecretsFishView& DepthSecretsFishView::Setup(std::string sprite, float size, Vec2 position)
{
    Find<Image>()->SetPicture(std::move(sprite));
    GetNode().SetPlace(Place::Center({size, size}, position));
    _x = position.X;
    return *this;
}

DepthSecretsFishView& DepthSecretsFishView::MoveAnimate(
    float fromX, float toX, float speed, float rotationTime, bool isInitialDirectionRight)
{
    _fromX = fromX;
    _toX = toX;
    _speed = speed;
    _rotationTime = rotationTime;
    _direction = _facing = isInitialDirectionRight ? 1 : -1;
    Swim(0);
    return *this;
}

void DepthSecretsFishView::Swim(float seconds)
{
    if (_facing != _direction)
        _facing = std::clamp(_facing + _direction * 2 * seconds / _rotationTime, -1.f, 1.f);
    else
        _x += _direction * _speed * seconds;
    if (_x >= _toX || _x <= _fromX)
        _direction = _x >= _toX ? -1 : 1;
    GetNode().SetPosition({std::round(_x), GetNode().Position().Y});
    GetNode().SetScale({-_facing, 1});
}

DepthSecretsFishEmitterView& DepthSecretsFishEmitterView::Build(Node& parent)
{
    return parent.AddNode("Fishes", Place::Box(0, 0, 0, 0)).Add<DepthSecretsFishEmitterView>();
}

void DepthSecretsFishEmitterView::Construct(DepthSecretsMapTicker& ticker)
{
    ticker.OnTick.Add(this, &DepthSecretsFishEmitterView::Swim);
}

void DepthSecretsFishEmitterView::Swim(float seconds)
{
    for (DepthSecretsFishView* fish : _fishes)
        fish->Swim(seconds);
}

void DepthSecretsFishEmitterView::OnReset()
{
    for (DepthSecretsFishView* fish : std::exchange(_fishes, {}))
        _pool->ReturnToPool(*fish);
}

std::vector<DepthSecretsFishEmitterModel> DepthSecretsFishEmittersGenerator::GenerateItems(Vec2 contentSize)
{
    std::vector<DepthSecretsFishEmitterModel> emitters;
    for (float y = 0; y > -contentSize.Y;)
    {
        y -= _random.Range(_fishes.MinFishesInterval, _fishes.MaxFishesInterval);
        const int count = _random.Range(_fishes.MinFishesCount, _fishes.MaxFishesCount + 1);
        emitters.push_back(
            {{ScrollItemTransform::NonSized({contentSize.X / 2, y})}, _random.Range(0, int(MapFishes.size())), count});
    }
    return emitters;
}

DepthSecretsFishEmitterView& DepthSecretsFishEmittersGenerator::CreateView(
    const DepthSecretsFishEmitterModel& model, Node& parent)
{
    auto& emitter = _pool.GetFromPool<DepthSecretsFishEmitterView>(parent);
    emitter.GetNode().SetPosition(model.ItemTransform.Position);
    for (size_t i = 0; i < size_t(model.FishesCount); ++i)
        emitter.AddFish(CreateFish(model.FishIndex, MapFishSizes[i % MapFishSizes.size()], emitter.GetNode()));
    return emitter;
}

DepthSecretsFishView& DepthSecretsFishEmittersGenerator::CreateFish(int fishIndex, float size, Node& emitter)
{
    const float x = emitter.Position().X;
    const float parentWidth = emitter.Parent()->Size().X;
    const bool isRight = _random.NextBool();
    const Vec2 start = _random.InsideUnitCircle() * _fishes.FishesSpawnRadius;
    const float speed = _random.Range(_fishes.MinFishSpeed, _fishes.MaxFishSpeed);
    const float left = _fishes.FishesOffsetFromSides + _random.Range(0.f, _fishes.MaxFishRandomOffset);
    const float right = parentWidth - _fishes.FishesOffsetFromSides - _random.Range(0.f, _fishes.MaxFishRandomOffset);
    return _pool.GetFromPool<DepthSecretsFishView>(emitter)
        .Setup(MapFishes.at(size_t(fishIndex)), size, start)
        .MoveAnimate(left - x, right - x, speed, _fishes.RotationTime, isRight);
}
