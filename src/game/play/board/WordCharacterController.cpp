#include "game/play/board/WordCharacterController.h"

#include "base/text/Letters.h"
#include "engine/tweens/Tweens.h"
#include "game/play/board/OpenedCharactersProcessor.h"
#include "game/play/board/WordCharacterConfig.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float HighLightSeconds = 0.15f;
constexpr float GlowMargin = 0.125f;
// Raises the letter a little, because the lower edge of a tile is darker.
constexpr float LetterLift = 0.05f;
}

WordCharacterController& WordCharacterController::Build(Node& parent)
{
    Node& root = parent.AddNode("Slot");
    auto& slot = root.Add<WordCharacterController>();
    Node& content = root.AddNode("Content");
    slot._content = content;
    slot._glow = AddImage(content, Place::Fill(), "panels/slot-glow");
    slot._tile = AddImage(content, Place::Fill(), SlotPicture(LetterState::Empty));
    slot._outline = AddImage(content, Place::Fill(), "panels/slot-last");
    slot._letter = AddLabel(content, Place::Stretch({0, LetterLift}, {1, 1}), Style::SlotLetter(88), "", Colors::White);
    return slot;
}

void WordCharacterController::Setup(
    BoardIndex index, std::shared_ptr<CharacterInfo> info, std::string letter, bool isDive)
{
    _index = index;
    _info = std::move(info);
    _character = std::move(letter);
    _isDive = isDive;
    _isShown = false;
    ChangeContentEnabled(true);
    _glow->SetAlpha(0);
    _outline->SetAlpha(0);
    _letter->SetText("");
    SetLook(LetterState::Empty);
    ResetPose();
}

void WordCharacterController::SetPlace(Vec2 corner, float side)
{
    GetNode().SetPlace(Place::Box(corner.X, corner.Y, side, side));
    _letter->SetStyle(Style::SlotLetter(side));
    // Put the glow behind all letters of the word; inside its slot it would cover the previous letter.
    const float margin = side * GlowMargin;
    Node& glow = _glow->GetNode();
    glow.SetParent(*GetNode().Parent());
    glow.MoveToBack();
    glow.SetPlace(Place::Box(corner.X - margin, corner.Y - margin, side + 2 * margin, side + 2 * margin));
}

void WordCharacterController::SetupOpenCharacter(LetterState state, bool isShown)
{
    Tweens::Kill(this);
    SetLook(state);
    ResetPose();
    _outline->SetAlpha(0);
    _letter->SetText(ToUpper(_character));
    _isShown = _isShown || isShown;
}

void WordCharacterController::PlayShowCharacterAnimation(LetterState state, bool isHint)
{
    // The level may have been left while the letter flew.
    if (!IsInUse())
        return;
    if (_isShown)
    {
        if (_state != LetterState::Found)
            SetLook(isHint ? state : LetterState::Found);
        PlayPulseAnimation(_state);
        return;
    }
    SetupOpenCharacter(state, true);
    _info->SetCharacterOpen();
    _openedCharacters->AddCharacter(*this, isHint);
    PlayPop(true);
}

void WordCharacterController::PlayPulseAnimation(LetterState state)
{
    _tile->SetPicture(SlotPicture(state, _isDive));
    PlayPop(false);
}

Sequence WordCharacterController::PlayHighLightAnimation()
{
    Sequence sequence;
    sequence
        .AppendCallback(
            this,
            [](WordCharacterController& self)
            {
                self._sounds->PlaySound(AudioName::ProgressCounter);
                if (!self._isShown)
                    Tween::Alpha(self._outline, 1, HighLightSeconds * 2).SetTag(&self);
            })
        .Append(Tween::Scale(*_content, WordCharacterConfig::AnimationEndScale, HighLightSeconds))
        .Append(Tween::Scale(*_content, 1, HighLightSeconds));
    return sequence;
}

void WordCharacterController::OnReset()
{
    Tweens::Kill(this);
    _glow->GetNode().SetParent(*_content);
    _info.reset();
}

void WordCharacterController::SetLook(LetterState state)
{
    _state = state;
    ShowLook();
}

void WordCharacterController::ShowLook()
{
    _tile->SetPicture(SlotPicture(_state, _isDive));
}

void WordCharacterController::ResetPose()
{
    _content->SetScale(1);
    _content->SetRotation(0);
}

// Ends with the slot's current look, even if several animations overlap.
void WordCharacterController::PlayPop(bool isGlowing)
{
    ResetPose();
    Sequence sequence;
    sequence
        .Append(Tween::Scale(*_content, WordCharacterConfig::AnimationEndScale, WordCharacterConfig::AnimationDuration))
        .Append(Tween::Scale(*_content, 1, WordCharacterConfig::AnimationDuration));
    if (isGlowing)
    {
        _glow->SetAlpha(1);
        sequence.Insert(
            WordCharacterConfig::AnimationDuration, Tween::Alpha(_glow, 0, WordCharacterConfig::AnimationDuration * 2));
    }
    sequence.SetTag(this).OnComplete(this, &WordCharacterController::ShowLook);
}
