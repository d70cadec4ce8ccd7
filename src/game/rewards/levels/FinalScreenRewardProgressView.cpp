#include "game/rewards/levels/FinalScreenRewardProgressView.h"

#include "engine/controls/ClickArea.h"
#include "game/rewards/chests/ChestViews.h"
#include "game/rewards/chests/RewardAnimationConfig.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/levels/LevelCompletionRewardController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/panels/Cards.h"

FinalScreenRewardProgressView& FinalScreenRewardProgressView::Build(Node& parent, const Place& place)
{
    Node& card = AddCard(parent, place).GetNode();
    card.SetName("ChestProgress");
    auto& view = card.Add<FinalScreenRewardProgressView>();
    card.Add<ClickArea>().OnClick.Add(&view, &FinalScreenRewardProgressView::ShowTutorialNotification);

    view._title = AddLabel(card, Place::Box(40, 28, 700, 56), Style::BelowCheer, "", Colors::Ink, AlignX::Left);
    view._steps = card.AddNode("Steps", Place::Box(40, 104, 588, 40));
    view._progressText = AddLabel(card, Place::Box(632, 96, 108, 56), Style::Counter);
    view._progressText->GetNode().SetName("Count");
    view._chest = RewardChestImageView::Build(card, Place::Box(750, 14, 156, 156));
    view._otter = AddPeekingOtter(card, 28);
    card.SetActive(false);
    return view;
}

void FinalScreenRewardProgressView::EnableView()
{
    _updating.Kill();
    _progress = _reward->CurrentProgress();
    const bool isOnTheWay = _progress > 0 && _progress <= _reward->LevelPackAmount();
    GetNode().SetActive(isOnTheWay);
    if (!isOnTheWay)
        return;
    GetNode().SetOpacity(0);
    UpdateTexts(_progress - 1);
    UpdateProgressImages(_progress - 1, _reward->LevelPackAmount());
    _chest->UpdateView();
}

void FinalScreenRewardProgressView::UpdateProgressImages(int done, int count)
{
    if (int(_fills.size()) != count)
    {
        _steps->DestroyChildren();
        _fills.clear();
        const float gap = std::min(12.f, 100.f / float(count));
        const float pitch = (_steps->Size().X + gap) / float(count);
        for (int i = 0; i < count; ++i)
        {
            const Place place = Place::Box(pitch * float(i), 0, pitch - gap, _steps->Size().Y);
            _fills.emplace_back(AddImage(AddImage(*_steps, place, "panels/step-off").GetNode(), Place::Fill(), ""));
        }
    }
    for (int i = 0; const auto& fill : _fills)
    {
        fill->SetPicture(_chests->IsCurrentChestBonus() ? "panels/fill-violet" : "panels/step-on");
        fill->GetNode().SetOpacity(i++ < done ? 1 : 0);
        fill->GetNode().SetScale(1);
    }
}

void FinalScreenRewardProgressView::UpdateTexts(int done)
{
    const int count = int(_reward->LevelPackAmount());
    _progressText->SetText(Format("{0}/{1}", done, count));
    SetText(*_title, done < count ? Phrase("Reward.Progress.Title", count - done) : Phrase("Reward.Progress.Done"));
}

Sequence FinalScreenRewardProgressView::PlayUpdateViewAnimation()
{
    constexpr float seconds = RewardAnimationConfig::FinalScreenProgressDuration;
    Sequence update;
    if (!GetNode().IsActive())
        return update;

    const Ref<Image>& fill = _fills.at(size_t(_progress - 1));
    update.AppendInterval(0.5f)
        .AppendCallback(
            _sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CompletionRewardViewProgress); })
        .Append(Tween::Fade(fill, 1, seconds))
        .Join(Tween::Scale(fill, 1.2f, seconds))
        .Append(Tween::Scale(fill, 1, seconds / 2))
        .AppendCallback(this, [](FinalScreenRewardProgressView& self) { self.UpdateTexts(self._progress); });
    _updating = update;
    return update;
}

Vec2 FinalScreenRewardProgressView::RewardChestPosition() const
{
    return _chest->GetNode().WorldCenter();
}

void FinalScreenRewardProgressView::ShowTutorialNotification()
{
    if (GetNode().Opacity() < 1 || _reward->IsComplete())
        return;
    _dialogs->ShowNotification(DialogNotificationScreen::FinalScreen)
        .SetupDialog(_texts->LocalizedString("Notification.RewardChest.Message", _reward->RewardRemainLevels()));
}
