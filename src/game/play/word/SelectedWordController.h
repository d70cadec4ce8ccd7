#pragma once

#include "game/play/judging/IWordController.h"
#include "game/play/word/SelectedWordCharacterController.h"

#include <vector>

class GameEntitiesPool;
class SoundManager;

// The row of tiles above the wheel: the word that the player is forming.
class SelectedWordController : public Component, public IWordController
{
public:
    static SelectedWordController& Build(Node& parent);

    const std::vector<Ref<SelectedWordCharacterController>>& Characters() const { return _characters; }
    void AppendCharacter(std::string_view letter);
    void ReleaseLastCharacter();
    // Tiles of earlier words vanish as soon as the next word begins; those on their way to the board go on.
    void ClearWordController();
    // Removes the tiles of the current word at once.
    void ClearTiles();

    // Also true while the last word still shakes, fades or flies.
    bool HasTiles() const;

    // In lower case.
    std::string GetWord() const override;
    Vec2 GetSpawnEffectsAnchor() const override { return GetNode().WorldPosition(); }
    void ReleaseCharacters(SelectWordResult result) override;
    void AcceptWord(WordController& acceptedWord, Callback<> onComplete) override;

private:
    using Tile = SelectedWordCharacterController;

    // Places them first: a quick finger, or a word that had to wait, adds letters in the very frame that ends the word.
    std::vector<Ref<Tile>> TakeTiles();
    // The tile leaves the strip, but not its place on the screen.
    void DetachTile(Tile& tile);

    Service<GameEntitiesPool> _pool;
    OptionalService<SoundManager> _sounds;
    std::vector<Ref<Tile>> _characters;
    std::vector<PoolRef<Tile>> _previousCharacters;
};
