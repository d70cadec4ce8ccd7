#include "game/aquarium/progress/AquariumProgressTargetView.h"

#include "engine/layout/LayoutElement.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/progress/Bars.h"

#include <algorithm>

AquariumProgressTargetView& AquariumProgressTargetView::Build(Node& parent, const std::string& chest)
{
    Node& root = parent.AddNode("Target", Place::Center({0, 80}));
    root.Add<LayoutElement>(LayoutOptions{.MinWidth = 0, .Share = 1});
    auto& view = root.Add<AquariumProgressTargetView>();
    view._bar = AddProgressBar(root, {{0, 0.5f}, {1, 0.5f}, {0.5f, 0.5f}, {-36, 0}, {-80, 32}}, BarKind::Sun);

    Node& end = root.AddNode("Chest", Place::Right({76, 76}));
    view._lockedImage = AddImage(end, Place::Fill(), chest).GetNode();
    view._unlockedImage = AddImage(end, Place::Fill(), chest + "-open").GetNode();
    view._doneImage = AddImage(end, Place::Center({40, 40}, {28, -20}), "map/node-done").GetNode();
    view._valueText = AddLabel(end, Place::Center({76, 40}, {0, -56}), Style::Chip, "", Colors::InkSoft);
    return view;
}

void AquariumProgressTargetView::Setup(int minProgress, int maxProgress, int progress)
{
    _minProgress = minProgress;
    _maxProgress = maxProgress;
    _progressTween.Kill();
    SetState(progress >= maxProgress);
    _valueText->SetText(std::to_string(maxProgress));
    _bar->SetValue(GetFillAmount(progress));
}

float AquariumProgressTargetView::GetFillAmount(int progress) const
{
    if (_minProgress == _maxProgress)
        return 0;
    return std::clamp(float(progress - _minProgress) / float(_maxProgress - _minProgress), 0.f, 1.f);
}

void AquariumProgressTargetView::SetState(bool isUnlocked)
{
    _lockedImage->SetActive(!isUnlocked);
    _unlockedImage->SetActive(isUnlocked);
    _doneImage->SetActive(isUnlocked);
}

Tween AquariumProgressTargetView::TryPlayProgressAnimation(int from, int to)
{
    constexpr float duration = 0.3f;
    if (from >= _maxProgress || to <= _minProgress)
        return {};
    _progressTween.Kill();
    _bar->SetValue(GetFillAmount(from));
    return _progressTween = _bar->AnimateTo(GetFillAmount(to), duration);
}

Tween AquariumProgressTargetView::TryPlayUnlockAnimation(int from, int to)
{
    constexpr float duration = 0.25f;
    if (from >= _maxProgress || to < _maxProgress)
        return {};
    const auto open = [](AquariumProgressTargetView& self)
    {
        self._lockedImage->SetScale(1);
        self.SetState(true);
        self._sounds->PlaySound(AudioName::DepthSecretsStartDialog);
    };
    _unlockedImage->SetScale(0);
    _doneImage->SetScale(0);
    Sequence sequence;
    return sequence.Append(Tween::Scale(*_lockedImage, 0, duration).SetEase(Ease::InBack))
        .AppendCallback(this, open)
        .Append(Tween::Scale(*_unlockedImage, 1, duration).SetEase(Ease::OutBack))
        .AppendCallback(
            _sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::RuvuvovodProgressStar3); })
        .Append(Tween::Scale(*_doneImage, 1, duration).SetEase(Ease::OutBack));
}
