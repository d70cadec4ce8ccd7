#include "game/play/board/WordController.h"

#include "base/text/Letters.h"
#include "engine/controls/ClickArea.h"
#include "engine/tweens/Tweens.h"
#include "game/play/meanings/WordDescriptionOpener.h"

#include <algorithm>

namespace
{
constexpr float SecondsBeforeHighlight = 1;
}

WordController& WordController::Build(Node& parent)
{
    Node& root = parent.AddNode("Word", Place::TopLeft({100, 100}));
    auto& word = root.Add<WordController>();
    root.Add<ClickArea>().OnClick.Add(&word, &WordController::OnWordClick);
    return word;
}

void WordController::Setup(int row, std::shared_ptr<WordInfo> word, bool isDive)
{
    _word = std::move(word);
    const std::u32string letters = ToLetters(_word->Word);
    for (size_t i = 0; i < letters.size(); ++i)
    {
        auto& slot = _pool->GetFromPool<WordCharacterController>(GetNode());
        _characters.emplace_back(slot);
        slot.Setup({row, int(i)}, _word->Characters.at(i), FromLetters(letters.substr(i, 1)), isDive);
        if (IsGuessed())
            slot.SetupOpenCharacter(LetterState::Found, true);
        else if (slot.Info().IsCharacterOpen)
            slot.SetupOpenCharacter(LetterState::Hinted, true);
    }
}

std::vector<WordCharacterController*> WordController::FindCharacters(bool isOpen) const
{
    std::vector<WordCharacterController*> slots;
    for (const auto& slot : _characters)
        if (slot->IsCharacterOpen() == isOpen)
            slots.push_back(slot.Get());
    return slots;
}

bool WordController::HasEventMechanic() const
{
    return std::ranges::any_of(
        _characters, [](const auto& slot) { return slot->Info().EventMechanicType != EventMechanicType::None; });
}

bool WordController::HasCharacterToShow() const
{
    return std::any_of(
        _characters.begin(), _characters.end(), [](const auto& slot) { return !slot->IsCharacterShown(); });
}

void WordController::LayoutCharacters(Vec2 position, Vec2 size, float cellSize, Vec2 step)
{
    GetNode().SetPlace(Place::TopLeft(size, position.X, -position.Y));
    Vec2 corner;
    for (const auto& slot : _characters)
    {
        slot->SetPlace(corner, cellSize);
        corner += step;
    }
}

void WordController::OnShowHint(int letter)
{
    if (IsGuessed())
        return;
    if (auto* slot = Find(letter < 0 ? _word->GetFirstHiddenCharacterIndex() : letter))
        slot->PlayShowCharacterAnimation(LetterState::Hinted, true);
}

void WordController::OpenCharacterAsHint(int letter)
{
    if (auto* slot = Find(letter))
        slot->PlayShowCharacterAnimation(LetterState::Found, true);
}

void WordController::OpenCharacter(int letter, bool isAnimated)
{
    auto* slot = Find(letter);
    if (!slot)
        return;
    slot->SetupOpenCharacter(LetterState::Found, false);
    if (isAnimated)
        slot->PlayPulseAnimation(LetterState::Found);
}

void WordController::PlayPulseAnimation(LetterState state)
{
    for (const auto& slot : _characters)
        slot->PlayPulseAnimation(state);
}

Sequence WordController::SetHighlight()
{
    Sequence sequence;
    sequence.AppendInterval(SecondsBeforeHighlight);
    for (const auto& slot : _characters)
        sequence.Append(slot->PlayHighLightAnimation());
    return sequence.SetTag(this);
}

Vec2 WordController::GetSpawnEffectsAnchor() const
{
    if (_characters.empty())
        return GetNode().WorldPosition();
    const Vec2 first = _characters.front()->GetNode().WorldPosition();
    return {(first.X + _characters.back()->GetNode().WorldPosition().X) / 2, first.Y};
}

void WordController::AcceptWord(WordController&, Callback<> onComplete)
{
    for (const auto& slot : _characters)
        slot->PlayShowCharacterAnimation(LetterState::Found, false);
    onComplete();
}

void WordController::OnReset()
{
    Tweens::Kill(this);
    for (const auto& slot : _characters)
        _pool->ReturnToPool(*slot);
    _characters.clear();
    _word.reset();
}

WordCharacterController* WordController::Find(int letter) const
{
    return letter >= 0 && letter < int(_characters.size()) ? _characters[size_t(letter)].Get() : nullptr;
}

void WordController::OnWordClick()
{
    if (!IsGuessed())
        return;
    PlayPulseAnimation(LetterState::Found);
    if (_descriptions->CanOpen())
        _descriptions->Open("game", GetWord());
}
