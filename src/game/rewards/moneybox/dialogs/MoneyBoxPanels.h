#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"

#include <string>
#include <vector>

class Chip;
class Counter;
class Image;
class MoneyBoxPigView;
class ParticleView;
class TimerView;
struct MoneyBoxImagesViewSettings;
struct MoneyBoxInfo;
struct Place;

// The coins in the box; a tick takes their place when the player gets them.
class MoneyBoxCoinsView : public Component
{
public:
    static MoneyBoxCoinsView& Build(Node& parent, const Place& place);

    void UpdateView(const MoneyBoxInfo& info);
    Sequence PlayCompleteAnimation(float duration);
    Sequence PlayResetAnimation(float duration);

private:
    void SetDone(bool isDone);
    void ShowCoins(int coins);

    Ref<Counter> _counter;
    Ref<Image> _doneImage;
    int _shownCoins = 0;
};

// The puffer fish among its coins.
class MoneyBoxImagesView : public Component
{
public:
    static MoneyBoxImagesView& Build(Node& parent, const Place& place);

    void UpdateView(const MoneyBoxInfo& info, const MoneyBoxImagesViewSettings& settings);
    Sequence PlayResetAnimation(const MoneyBoxInfo& info, float duration);

private:
    void Show(const std::string& id, const MoneyBoxImagesViewSettings& settings);

    Ref<MoneyBoxPigView> _pigView;
    Ref<ParticleView> _coinParticleEffect;
    std::vector<Ref<Node>> _coinStacks;
};

// How long the coins stay.
class MoneyBoxTimerView : public Component
{
public:
    static MoneyBoxTimerView& Build(Node& parent, const Place& place);

    void UpdateView(const MoneyBoxInfo& info);

private:
    Ref<TimerView> _timerView;
};

// An amount on the bar: the one that comes next stands out, one that is reached has a tick.
class MoneyBoxProgressTarget : public Component
{
public:
    static MoneyBoxProgressTarget& Build(Node& bar, float x);

    void Setup(int coins, bool isSelected, bool isDone);

private:
    Ref<Chip> _coins;
    Ref<Node> _doneObject;
};

// How full the box is, with the amounts at which it can be opened and at which it is full.
class MoneyBoxProgressView : public Component
{
public:
    static MoneyBoxProgressView& Build(Node& parent, const Place& place);

    void UpdateView(const MoneyBoxInfo& info);
    Tween PlayResetAnimation(const MoneyBoxInfo& info, float duration);

private:
    void UpdateTargets(const MoneyBoxInfo& info);

    Ref<MoneyBoxProgressTarget> _minTarget;
    Ref<MoneyBoxProgressTarget> _maxTarget;
};
