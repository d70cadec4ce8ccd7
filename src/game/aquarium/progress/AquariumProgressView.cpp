#include "game/aquarium/progress/AquariumProgressView.h"

#include "engine/layout/LineGroup.h"
#include "game/aquarium/progress/AquariumProgressTargetView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

#include <string>

AquariumProgressView& AquariumProgressView::Build(Node& card)
{
    Node& root = card.AddNode("Stars", Place::TopRow(80, 92, 28, 32));
    auto& view = root.Add<AquariumProgressView>();
    view._star = AddImage(root, Place::Box(0, 6, 64, 64), "icons/star").GetNode();
    view._counterText = AddLabel(root, Place::Left({64, 64}, 64), Style::Counter);
    view._counterText->GetNode().SetName("StarsCount");

    Node& targets = root.AddNode("Targets", Place::Fill(132));
    targets.Add<HorizontalGroup>(LineSettings{.Spacing = 4});
    for (const char* chest : {"items/chest-wood", "items/chest-teal", "items/chest-coral"})
        view._targets.push_back(AquariumProgressTargetView::Build(targets, chest));
    return view;
}

void AquariumProgressView::SetShown(bool isShown)
{
    Node& card = *GetNode().Parent();
    card.SetSize({card.Size().X, isShown ? 232.f : 120.f});
    GetNode().SetActive(isShown);
}

void AquariumProgressView::Setup(const std::vector<int>& targetValues, int progress)
{
    _targetCount = targetValues.size();
    for (size_t i = 0; i < _targets.size(); ++i)
    {
        _targets[i]->GetNode().SetActive(i < _targetCount);
        if (i < _targetCount)
            _targets[i]->Setup(i == 0 ? 0 : targetValues[i - 1], targetValues[i], progress);
    }
    _counterText->SetText(std::to_string(progress));
}

Sequence AquariumProgressView::PlayAddProgress(int oldProgress, int newProgress)
{
    _counterText->SetText(std::to_string(newProgress));
    ProgressCounterPunchAnimation();

    Sequence sequence;
    for (size_t i = 0; i < _targetCount; ++i)
        sequence.Append(_targets[i]->TryPlayProgressAnimation(oldProgress, newProgress));
    return sequence;
}

void AquariumProgressView::ProgressCounterPunchAnimation()
{
    _sounds->PlaySound(AudioName::AquariumStart3);
    Tween::PunchScale(*_star, 0.3f, 0.3f, 0, 1);
}

Sequence AquariumProgressView::PlayTargetsUnlock(int oldProgress, int newProgress)
{
    Sequence sequence;
    for (size_t i = 0; i < _targetCount; ++i)
        sequence.Append(_targets[i]->TryPlayUnlockAnimation(oldProgress, newProgress));
    return sequence;
}
