#include "game/consent/rating/RateAppDialogControllerV2.h"

#include "engine/controls/ClickArea.h"
#include "engine/tweens/Tween.h"
#include "game/analytics/AppAnalytics.h"
#include "game/consent/rating/RateAppButtons.h"
#include "game/consent/rating/RateAppController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr size_t RatingStarsCount = 5;
constexpr float RatingStarStep = 148;
}

RateAppDialogControllerV2& RateAppDialogControllerV2::Build(Node& parent)
{
    auto& dialog = AddDialog<RateAppDialogControllerV2>(
        parent,
        {.Title = "RateApp.Title", .Height = RateAppHeight + RateAppStarsHeight, .ClosesOnBackgroundClick = false});
    const RateAppButtons buttons = LayOutRateApp(dialog);
    buttons.Rate.OnClick.Add(&dialog, &RateAppDialogControllerV2::OnRateClick);
    buttons.Later.OnClick.Add(&dialog, &RateAppDialogControllerV2::OnLaterClick);
    dialog.AddStars();
    return dialog;
}

void RateAppDialogControllerV2::AddStars()
{
    Node& row =
        Panel().AddNode("Stars", Place::Top({RatingStarStep * RatingStarsCount, RateAppStarsHeight}, RateAppStarsTop));
    for (size_t i = 0; i < RatingStarsCount; ++i)
    {
        Node& place = row.AddNode(
            "Star" + std::to_string(i + 1),
            Place::Left({RatingStarStep, RateAppStarsHeight}, RatingStarStep * float(i)));
        place.Add<ClickArea>().OnClick.Add(this, [i](RateAppDialogControllerV2& self) { self.OnStarClick(i + 1); });
        _stars.push_back(AddImage(place, Place::Center({128, 128}), "icons/star-empty"));
    }
}

void RateAppDialogControllerV2::OnSetup()
{
    BaseDialogController::OnSetup();
    _starsClickCount = 0;
    _answer = "cross";
    ShowStars(0);
    _controller->OnShown("custom_and_native");
}

void RateAppDialogControllerV2::OnStarClick(size_t count)
{
    ++_starsClickCount;
    ShowStars(count);
    Sounds().PlaySound(AudioName::RateUsStar);
    for (size_t i = 0; i < count; ++i)
    {
        _stars[i]->GetNode().SetScale(0.7f);
        Tween::Scale(_stars[i]->GetNode(), 1, 0.2f + 0.05f * float(i)).SetEase(Ease::OutBack);
    }
}

void RateAppDialogControllerV2::ShowStars(size_t count)
{
    for (size_t i = 0; i < _stars.size(); ++i)
    {
        _stars[i]->SetPicture(i < count ? "icons/star" : "icons/star-empty");
        _stars[i]->GetNode().SetScale(1);
    }
}

void RateAppDialogControllerV2::OnRateClick()
{
    _controller->OnRateClick();
    _answer = "agree";
    CloseDialog();
}

void RateAppDialogControllerV2::OnLaterClick()
{
    _controller->OnLaterClick();
    _answer = "reject";
    CloseDialog();
}

// The back key counts like the close button. Otherwise the player would be asked again after the next level.
void RateAppDialogControllerV2::CloseDialogByManager(Callback<> onComplete)
{
    if (_answer == "cross")
        _controller->OnCancelClick();
    _analytics->TrackNewRateUsDialogClickEvent(_answer, _starsClickCount > 0, _player->TotalLevelId);
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}
