#include "engine/tweens/Tweens.h"

#include <algorithm>

Tweens::~Tweens()
{
    // Repeated, because a cancelled task may start new tweens.
    while (!_tweens.empty())
        for (const auto& tween : std::exchange(_tweens, {}))
            if (!tween->IsPart())
                tween->Drop();
}

// Leaves out tweens that start meanwhile. Finds nothing after the game has ended, when some objects may still call it.
template <class Action>
int Tweens::ForEachRunning(const TweenTag& tag, Action action)
{
    int found = 0;
    const Tweens* running = Use::Current;
    for (size_t i = 0, count = running ? running->_tweens.size() : 0; i < count; ++i)
    {
        const auto tween = running->_tweens[i];
        if (tween->IsEnded() || tween->IsPart())
            continue;
        if (!tag.IsSame(tween->Options.Tag) && !tag.IsSame(tween->Target()) && !tag.IsSame(tween->MovedNode()))
            continue;
        action(*tween);
        ++found;
    }
    return found;
}

int Tweens::Kill(const TweenTag& tag)
{
    return ForEachRunning(tag, [](TweenState& tween) { tween.Kill(); });
}

int Tweens::Complete(const TweenTag& tag)
{
    return ForEachRunning(tag, [](TweenState& tween) { tween.Complete(); });
}

bool Tweens::IsAnyPlaying(const TweenTag& tag)
{
    int playing = 0;
    ForEachRunning(tag, [&](TweenState& tween) { playing += tween.IsPlaying(); });
    return playing > 0;
}

void Tweens::Update(float seconds, float unscaledSeconds)
{
    // In seconds: five frames at sixty frames per second.
    constexpr float lowRateInterval = 0.08f;
    _sinceLowRateFrame += seconds;
    _lowFrameRateSeconds = _sinceLowRateFrame >= lowRateInterval ? std::exchange(_sinceLowRateFrame, 0.f) : 0;
    for (size_t i = 0, count = _tweens.size(); i < count; ++i)
    {
        TweenState& tween = *_tweens[i];
        const float step = tween.Options.HasLowFrameRate ? _lowFrameRateSeconds
                           : tween.Options.IsUnscaled    ? unscaledSeconds
                                                         : seconds;
        if (!tween.IsPart())
            Guarded("tween", [&] { tween.Advance(step); });
    }
    RemoveEnded();
}

void Tweens::RemoveEnded()
{
    size_t kept = 0;
    for (auto& tween : _tweens)
    {
        if (tween->IsPart())
            tween = nullptr;
        else if (tween->IsEnded())
            _ended.push_back(std::move(tween));
        else
            std::swap(_tweens[kept++], tween);
    }
    _tweens.resize(kept);
    // Drops their callbacks, which may hold a handle of the tween itself and would keep it in memory.
    for (const auto& tween : _ended)
        tween->Drop();
    _ended.clear();
}

void Tweens::Add(std::shared_ptr<TweenState> tween)
{
    _tweens.push_back(std::move(tween));
}

int Tweens::Count() const
{
    return int(std::count_if(
        _tweens.begin(), _tweens.end(), [](const auto& tween) { return !tween->IsEnded() && !tween->IsPart(); }));
}
