#include "game/play/word/SelectedWordCharacterController.h"

#include "base/text/Letters.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/Shapes.h"

namespace
{
struct SelectedWordCharacterConfig
{
    static constexpr float AnimationDuration = 0.25f;
    static constexpr float AlphaDuration = 0.15f;
    static constexpr float ColorDuration = 0.1f;
    static constexpr float AcceptDuration = 0.35f;
    static constexpr Ease AcceptEase = Ease::InQuad;
    static constexpr float EndScale = 1.15f;
    static constexpr Vec2 ForwardPunchOffset{24, 0};
    static constexpr Vec2 BackwardPunchOffset{-24, 0};
};

// Raises the letter a little, because the lower edge of a tile is darker.
constexpr float TileLetterLift = 0.05f;

const std::string TilePicture = SlotPicture(LetterState::Letter);

float WidthOf(const Node& node)
{
    const Transform toWorld = node.ToWorld();
    return node.Size().X * Vec2{toWorld.XX, toWorld.XY}.Length();
}
}

SelectedWordCharacterController& SelectedWordCharacterController::Build(Node& parent)
{
    Node& node = parent.AddNode("Tile", Place::Center({96, 96}));
    auto& tile = node.Add<SelectedWordCharacterController>();
    tile._tile = FadingImage::AddTo(node, TilePicture);
    tile._text = AddLabel(node, Place::Stretch({0, TileLetterLift}, {1, 1}), Style::SlotLetter(96));
    return tile;
}

void SelectedWordCharacterController::Setup(std::string_view character)
{
    _character = ToLower(character);
    _text->SetText(ToUpper(character));
}

void SelectedWordCharacterController::PlayHideAnimation(LetterState result, Callback<> onComplete)
{
    ResetAnimations();
    ShowResult(result);
    const float scale = GetNode().Scale().X;
    Sequence sequence;
    if (result == LetterState::Extra)
        sequence
            .Append(Tween::Scale(
                this, scale * SelectedWordCharacterConfig::EndScale, SelectedWordCharacterConfig::AnimationDuration))
            .Append(Tween::Scale(this, scale, SelectedWordCharacterConfig::AnimationDuration));
    else
        sequence
            .Append(Tween::PunchPosition(
                this, SelectedWordCharacterConfig::ForwardPunchOffset, SelectedWordCharacterConfig::AnimationDuration,
                1, 0))
            .Append(Tween::PunchPosition(
                this, SelectedWordCharacterConfig::BackwardPunchOffset, SelectedWordCharacterConfig::AnimationDuration,
                1, 0));
    sequence.Append(Tween::Fade(this, 0, SelectedWordCharacterConfig::AlphaDuration))
        .SetTag(this)
        .OnComplete(std::move(onComplete));
}

void SelectedWordCharacterController::PlayAcceptAnimation(const Node& target, Callback<> onComplete)
{
    ResetAnimations();
    _isAccept = true;
    ShowResult(LetterState::Found);
    const float scale = GetNode().Scale().X * WidthOf(target) / std::max(1.f, WidthOf(GetNode()));
    Sequence sequence;
    sequence
        .Append(Tween::MoveWorld(this, target.WorldPosition(), SelectedWordCharacterConfig::AcceptDuration)
                    .SetEase(Ease::Linear))
        .Join(Tween::Scale(this, scale, SelectedWordCharacterConfig::AcceptDuration).SetEase(Ease::Linear))
        .SetEase(SelectedWordCharacterConfig::AcceptEase)
        .SetTag(this)
        .OnComplete(this, [](SelectedWordCharacterController& self) { self._isAccept = false; })
        .OnComplete(std::move(onComplete));
}

void SelectedWordCharacterController::Disable()
{
    if (!_isAccept)
        GetNode().SetActive(false);
}

void SelectedWordCharacterController::OnReset()
{
    ResetAnimations();
    _isAccept = false;
    GetNode().SetScale(1);
}

void SelectedWordCharacterController::OnResize()
{
    _text->SetStyle(Style::SlotLetter(GetNode().Size().X));
}

// Keeps the scale: a tile that has left its panel may have been drawn smaller there.
void SelectedWordCharacterController::ResetAnimations()
{
    Tweens::Kill(this);
    _tile->Show(TilePicture);
    _text->SetColor(Colors::Ink);
    GetNode().SetOpacity(1);
}

void SelectedWordCharacterController::ShowResult(LetterState result)
{
    _tile->FadeTo(SlotPicture(result), SelectedWordCharacterConfig::ColorDuration);
    if (result != LetterState::Letter)
        // Change the colour halfway through the fade, so that the letter stays legible.
        Tween::Color(_text, Colors::White, 0).SetDelay(SelectedWordCharacterConfig::ColorDuration / 2).SetTag(this);
}
