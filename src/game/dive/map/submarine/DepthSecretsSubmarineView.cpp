#include "game/dive/map/submarine/DepthSecretsSubmarineView.h"

#include "game/dive/DepthSecretsAnimationConfigs.h"
#include "game/dive/map/water/DepthSecretsMapTicker.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr DepthSecretsSubmarineAnimationConfig SubmarineAnimation;
constexpr Vec2 PropellerPlace{-59, -10.5f};
}

DepthSecretsSubmarineBubbleParticleView& DepthSecretsSubmarineBubbleParticleView::Build(Node& parent)
{
    return AddImage(parent, Place::Box(0, 0, 32, 32), "map/bubble-small")
        .GetNode()
        .Add<DepthSecretsSubmarineBubbleParticleView>();
}

void DepthSecretsSubmarineBubbleParticleView::Move(Vec2 from, Vec2 to, float scale, float liveDuration)
{
    _from = from;
    _to = to;
    _scale = scale;
    _liveDuration = liveDuration;
    _age = 0;
    Rise(0);
}

bool DepthSecretsSubmarineBubbleParticleView::Rise(float seconds)
{
    _age += seconds;
    const float time = std::min(_age / _liveDuration, 1.f);
    GetNode().SetPosition(Lerp(_from, _to, ApplyEase(Ease::OutQuart, time)));
    GetNode().SetScale(Lerp(_scale, SubmarineAnimation.BubblesAnimationConfig.BubbleEndScale, time));
    Find<Image>()->SetAlpha(1 - time);
    return time < 1;
}

void DepthSecretsSubmarineBubbleParticles::Advance(float seconds, Vec2 source, float interval)
{
    std::erase_if(
        _particles, [&](auto* bubble) { return !bubble->Rise(seconds) && (_pool->ReturnToPool(*bubble), true); });
    _time += seconds;
    if (_time < interval)
        return;
    _time = 0;
    SpawnParticle(source);
}

void DepthSecretsSubmarineBubbleParticles::SpawnParticle(Vec2 source)
{
    const auto& config = SubmarineAnimation.BubblesAnimationConfig;
    const float scale = _random.Range(config.MinBubbleScale, 1.f);
    const float life = _random.Range(config.BubbleMinLiveDuration, config.BubbleMaxLiveDuration);
    const Vec2 offset{
        -_random.Range(config.BubbleXRange.X, config.BubbleXRange.Y),
        _random.Range(config.BubbleYRange.X, config.BubbleYRange.Y)};
    const Vec2 shift = _random.InsideUnitCircle() * config.StartPositionRandomOffset;
    const Vec2 start = source + Vec2{std::min(shift.X, 0.f), shift.Y};
    _particles.emplace_back(&_pool->GetFromPool<DepthSecretsSubmarineBubbleParticleView>(GetNode()))
        ->Move(start, start + offset, scale, life);
}

void DepthSecretsSubmarineBubbleParticles::Stop()
{
    for (auto* bubble : std::exchange(_particles, {}))
        _pool->ReturnToPool(*bubble);
}

DepthSecretsSubmarineView& DepthSecretsSubmarineView::Build(Node& content)
{
    auto& bubbles = content.AddNode("Bubbles").Add<DepthSecretsSubmarineBubbleParticles>();
    Node& node = content.AddNode("Submarine", Place::Box(0, 0, 150, 125));
    node.SetTouchable(false);
    auto& view = node.Add<DepthSecretsSubmarineView>();
    view._bubbles = bubbles;
    view._hull = node.AddNode("Hull");
    view._propeller = AddImage(*view._hull, Place::Center({25.5f, 51}, PropellerPlace), "map/propeller-1");
    AddImage(*view._hull, Place::Fill(), "map/submarine");
    return view;
}

void DepthSecretsSubmarineView::Construct(DepthSecretsMapTicker& ticker)
{
    ticker.OnTick.Add(this, &DepthSecretsSubmarineView::OnIdleTick);
}

Sequence DepthSecretsSubmarineView::MoveByPath(std::vector<Vec2> points, float animationTime)
{
    const auto& config = SubmarineAnimation.MovementAnimationConfig;
    const float fade = config.SoundTimeOffset;
    const float end = std::max(animationTime - fade, fade);
    return Sequence()
        .AppendCallback(this, &DepthSecretsSubmarineView::EnterMovingState)
        .Append(_sounds->PlaySound(AudioName::DepthSecretsSubmarineMove, fade, config.SoundEase))
        .Append(Tween::LocalPath(this, std::move(points), animationTime, config.MovementPathType)
                    .SetEase(config.MovementEase))
        .Insert(end, _sounds->StopSound(AudioName::DepthSecretsSubmarineMove, fade, config.SoundEase))
        .InsertCallback(
            end, this,
            [](DepthSecretsSubmarineView& self) { self._sounds->PlaySound(AudioName::DepthSecretsSubmarineStop); })
        .OnKill(this, &DepthSecretsSubmarineView::EnterIdleState);
}

void DepthSecretsSubmarineView::EnterMovingState()
{
    _isMoving = true;
    _sounds->PlaySound(AudioName::DepthSecretsSubmarineStart);
}

void DepthSecretsSubmarineView::EnterIdleState()
{
    _isMoving = false;
    _propeller->SetPicture(SubmarineAnimation.PropellerAnimationConfig.PropellerSprites.front());
}

Vec2 DepthSecretsSubmarineView::Stern() const
{
    return GetNode().Position() + _hull->Position() + PropellerPlace;
}

void DepthSecretsSubmarineView::OnUpdate(float seconds)
{
    if (!_isMoving)
        return;
    const auto& propeller = SubmarineAnimation.PropellerAnimationConfig;
    _movingTime += seconds;
    _propeller->SetPicture(
        propeller
            .PropellerSprites[size_t(_movingTime / propeller.SpriteChangingTime) % propeller.PropellerSprites.size()]);
    _bubbles->Advance(seconds, Stern(), SubmarineAnimation.BubblesAnimationConfig.DiveSpawnParticleInterval);
}

void DepthSecretsSubmarineView::OnIdleTick(float seconds)
{
    if (_isMoving)
        return;
    const auto& idle = SubmarineAnimation.IdleAnimationConfig;
    _idleTime = std::fmod(_idleTime + seconds, idle.IdleAnimationTime);
    const float down = ApplyEase(idle.IdleAnimationEase, 1 - std::abs(2 * _idleTime / idle.IdleAnimationTime - 1));
    _hull->SetPosition({0, std::round(idle.IdleAnimationOffset * (0.5f - down))});
    _bubbles->Advance(seconds, Stern(), SubmarineAnimation.BubblesAnimationConfig.IdleSpawnParticleInterval);
}
