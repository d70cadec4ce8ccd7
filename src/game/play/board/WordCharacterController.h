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

    void Setup(BoardIndex index, std::shared_ptr<CharacterInfo> info, std::string letter, bool isDive);
    // The corner is relative to the word.
    void SetPlace(Vec2 corner, float side);

    const BoardIndex& Index() const { return _index; }
    // The letter as the level stores it; the slot shows it in capitals.
    const std::string& Character() const { return _character; }
    // The saved state of the letter, which crossing words share.
    CharacterInfo& Info() const { return *_info; }
    bool IsCharacterOpen() const { return _info->IsCharacterOpen; }
    bool HasNoCellHint() const { return _info->HintType == HintType::None; }
    // Whether the letter has appeared on the board. An open letter may still be on its way.
    bool IsCharacterShown() const { return _isShown; }

    // False where another word of the crossword draws the cell.
    bool IsContentEnabled() const { return _content->IsActive(); }
    void ChangeContentEnabled(bool isEnabled) { _content->SetActive(isEnabled); }

    // Shows the letter without an animation and without reporting it.
    void SetupOpenCharacter(LetterState state, bool isShown);
    // Opens the letter with an animation and reports it. A letter that is already there only changes its look.
    void PlayShowCharacterAnimation(LetterState state, bool isHint);
    // Makes the slot swell for a moment, with the look of this state.
    void PlayPulseAnimation(LetterState state);
    // Draws attention to the slot, and outlines it while its letter is missing.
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
    bool _isDive = false;
    bool _isShown = false;
};
