#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Sequence.h"
#include "game/levels/DepthSecretsLevelInfo.h"
#include "game/play/board/LetterState.h"
#include "kit/widgets/pools/GameEntitiesPool.h"

class OpenedCharactersProcessor;
class SoundManager;

// A slot of the board, in which one letter of a target word appears.
class WordCharacterController : public PoolableGameEntity
{
public:
    static WordCharacterController& Build(Node& parent);

    void Setup(BoardIndex index, std::shared_ptr<CharacterInfo> info, std::string letter, bool isDeep);
    // Within its word.
    void SetPlace(Vec2 corner, float side);

    const BoardIndex& Index() const { return _index; }
    // As the level keeps it.
    const std::string& Character() const { return _character; }
    // What is saved of the letter; words that cross share it.
    CharacterInfo& Info() const { return *_info; }
    bool IsCharacterOpen() const { return _info->IsCharacterOpen; }
    bool HasNoCellHint() const { return _info->HintType == HintType::None; }
    // The letter has appeared, and everybody was told.
    bool IsCharacterShown() const { return _isShown; }

    // Off where another word of the crossword draws the cell.
    bool IsContentEnabled() const { return _content->IsActive(); }
    void ChangeContentEnabled(bool isEnabled) { _content->SetActive(isEnabled); }

    // The letter stands there without having appeared: nobody is told.
    void SetupOpenCharacter(LetterState state, bool isShown);
    // The letter appears and counts as open. A letter that was there already only takes the new look.
    void PlayShowCharacterAnimation(LetterState state, bool isHint);
    // The slot swells, in another look as long as that takes.
    void PlayPulseAnimation(LetterState state);
    // Points at the slot while its letter is missing.
    Sequence PlayHighLightAnimation();

    void OnReset() override;

private:
    void SetLook(LetterState state);
    void ShowLook();
    void ResetPose();
    void PlayPop(bool isGlowing);

    Service<OpenedCharactersProcessor> _openedCharacters;
    Service<SoundManager> _sounds;
    Ref<Node> _content;
    Ref<Image> _glow;
    Ref<Image> _tile;
    Ref<Image> _outline;
    Ref<Label> _letter;

    BoardIndex _index;
    std::shared_ptr<CharacterInfo> _info;
    std::string _character;
    LetterState _state = LetterState::Empty;
    bool _isDeep = false;
    bool _isShown = false;
};
