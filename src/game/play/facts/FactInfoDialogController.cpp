#include "game/play/facts/FactInfoDialogController.h"

#include "base/text/Letters.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"
#include "kit/dialogs/AddDialog.h"

namespace
{
constexpr float ButtonScaleDuration = 0.25f;
constexpr float DoneScaleDuration = 0.35f;
// Longer facts get smaller letters.
constexpr size_t LimitTextLength = 300;
constexpr float DecreaseFactorBySymbol = 0.04f;
}

FactInfoDialogController& FactInfoDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<FactInfoDialogController>(parent, {.Title = "Facts.Title", .Height = 1080});
    Node& panel = dialog.Panel();
    dialog._packBackgroundImage = AddImage(panel, Place::Top({200, 200}, 216), "panels/plain");
    dialog._packIconImage = AddImage(dialog._packBackgroundImage->GetNode(), Place::Center({152, 152}), "");
    dialog._factMessageText = AddParagraph(panel, Place::Fill(72, 440, 72, 400));

    dialog._likeButton =
        AddButton(panel, Place::Bottom({680, 136}, 216), Ocean, "Facts.Like", {.Picture = "glyphs/heart"});
    dialog._dislikeButton = AddButton(panel, Place::Bottom({680, 136}, 56), Paper, "Facts.Dislike");
    dialog._likeButton->OnClick.Add(&dialog, [](FactInfoDialogController& self) { self.Rate(true); });
    dialog._dislikeButton->OnClick.Add(&dialog, [](FactInfoDialogController& self) { self.Rate(false); });

    dialog._doneImage = panel.AddNode("Done", Place::Bottom({680, 200}, 120));
    AddImage(*dialog._doneImage, Place::Top({112, 112}), "glyphs/check", Colors::KelpDeep);
    AddLabel(*dialog._doneImage, Place::BottomRow(64), Style::RowLabel, "Facts.Rated", Colors::KelpDeep);
    dialog._doneImage->SetActive(false);
    return dialog;
}

void FactInfoDialogController::SetupDialog(
    const std::string& factMessage, const std::string& icon, Color color, bool isRated, Callback<bool> onRated)
{
    Tweens::Kill(this);
    _isRated = isRated;
    _onRated = std::move(onRated);
    _packIconImage->SetPicture(icon);
    _packBackgroundImage->SetColor(Colors::TileOf(color));
    UpdateText(factMessage);
    ChangeControlPanelState();
}

void FactInfoDialogController::UpdateText(const std::string& factMessage)
{
    TextStyle style = Style::Body;
    if (const size_t length = CountCharacters(factMessage); length > LimitTextLength)
        style.Size -= float(length - LimitTextLength) * DecreaseFactorBySymbol;
    _factMessageText->SetStyle(style);
    _factMessageText->SetText(factMessage);
}

void FactInfoDialogController::Rate(bool isLiked)
{
    if (_isRated)
        return;
    _isRated = true;
    PlayRateAnimation();
    _onRated(isLiked);
}

void FactInfoDialogController::PlayRateAnimation()
{
    Sequence sequence;
    sequence.SetTag(this);
    sequence.Append(Tween::Scale(_likeButton, 0, ButtonScaleDuration).SetEase(Ease::InBack))
        .Join(Tween::Scale(_dislikeButton, 0, ButtonScaleDuration).SetEase(Ease::InBack))
        .AppendCallback(this, &FactInfoDialogController::OnButtonsHidden)
        .Append(Tween::Scale(_doneImage, 1, DoneScaleDuration).SetEase(Ease::OutBack));
}

void FactInfoDialogController::OnButtonsHidden()
{
    ChangeControlPanelState();
    _doneImage->SetScale(0);
}

void FactInfoDialogController::ChangeControlPanelState()
{
    for (const auto& button : {_likeButton, _dislikeButton})
    {
        button->GetNode().SetScale(1);
        button->GetNode().SetActive(!_isRated);
    }
    _doneImage->SetScale(1);
    _doneImage->SetActive(_isRated);
}
