#include "game/play/wheel/BoardCharacterController.h"

#include "base/text/Letters.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float AppearSeconds = 0.25f;

const std::string IdlePicture = "panels/pebble-idle";

std::string PebblePicture(LetterState state)
{
    switch (state)
    {
    case LetterState::Found:
        return "panels/pebble-found";
    case LetterState::Wrong:
        return "panels/pebble-wrong";
    case LetterState::Repeat:
        return "panels/pebble-repeat";
    case LetterState::Extra:
        return "panels/pebble-extra";
    default:
        return IdlePicture;
    }
}
}

BoardCharacterController& BoardCharacterController::Build(Node& parent)
{
    Node& node = parent.AddNode("Letter", Place::Center({180, 180}));
    auto& letter = node.Add<BoardCharacterController>();
    letter._pebble = FadingImage::AddTo(node, IdlePicture);
    letter._text = AddLabel(node, Place::Fill(), Style::PebbleLetter(90));
    return letter;
}

void BoardCharacterController::Setup(std::string character, float size)
{
    _character = std::move(character);
    _startScale = 1;
    GetNode().SetSize({size, size});
    _text->SetStyle(Style::PebbleLetter(size / 2));
    _text->SetText(ToUpper(_character));
}

void BoardCharacterController::PlayAppearAnimation(float delay)
{
    GetNode().SetScale(0);
    Tween::Scale(this, _startScale, AppearSeconds).SetEase(Ease::OutBack).SetDelay(delay);
}

void BoardCharacterController::PlaySelectAnimation()
{
    Tweens::Kill(this);
    GetNode().SetScale(_startScale);
    _pebble->FadeTo("panels/pebble-selected", BoardCharacterConfig::ColorDuration);
    Tween::Scale(this, _startScale + BoardCharacterConfig::DeltaScale, BoardCharacterConfig::ScaleDuration);
    // Change the colour halfway through the fade, so that the letter stays legible.
    Tween::Color(_text, Colors::White, 0).SetDelay(BoardCharacterConfig::ColorDuration / 2).SetTag(this);
}

void BoardCharacterController::PlayUnselectAnimation(LetterState result)
{
    Tweens::Kill(this);
    GetNode().SetScale(_startScale + BoardCharacterConfig::DeltaScale);
    _pebble->Show(PebblePicture(result));
    _pebble->FadeTo(IdlePicture, BoardCharacterConfig::ColorDuration);
    Tween::Scale(this, _startScale, BoardCharacterConfig::ScaleDuration);
    Tween::Color(_text, Colors::Ink, 0).SetDelay(BoardCharacterConfig::ColorDuration / 2).SetTag(this);
}

void BoardCharacterController::OnReset()
{
    Tweens::Kill(this);
    GetNode().SetScale(1);
    _pebble->Show(IdlePicture);
    _text->SetColor(Colors::Ink);
}
