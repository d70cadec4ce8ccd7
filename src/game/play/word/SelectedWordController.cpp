#include "game/play/word/SelectedWordController.h"

#include "base/log/GameExceptions.h"
#include "engine/layout/GridGroup.h"
#include "game/play/board/WordController.h"
#include "kit/sound/SoundManager.h"

#include <algorithm>

namespace
{
constexpr float Gap = 8;
}

SelectedWordController& SelectedWordController::Build(Node& parent)
{
    Node& node = parent.AddNode("SelectedWord");
    // Above toasts, because one may still be shown here when the next word begins.
    node.SetLayer(Layer::Toast, 1);
    auto& word = node.Add<SelectedWordController>();
    node.Add<GridGroup>(GridSettings{.Spacing = {Gap, 0}, .Rows = 1, .FitsCells = true, .Align = {0.5f, 0.5f}});
    return word;
}

void SelectedWordController::AppendCharacter(std::string_view letter)
{
    auto& tile = _pool->GetFromPool<Tile>(GetNode());
    _characters.push_back(tile);
    tile.Setup(letter);
}

void SelectedWordController::ReleaseLastCharacter()
{
    if (_characters.empty())
        return;
    _pool->ReturnToPool(*_characters.back());
    _characters.pop_back();
}

void SelectedWordController::ClearWordController()
{
    for (const auto& tile : std::exchange(_previousCharacters, {}))
        if (tile)
            tile->Disable();
}

void SelectedWordController::ClearTiles()
{
    while (!_characters.empty())
        ReleaseLastCharacter();
}

bool SelectedWordController::HasTiles() const
{
    const auto isSeen = [](const PoolRef<Tile>& tile) { return tile && tile->GetNode().IsActive(); };
    return !_characters.empty() || std::any_of(_previousCharacters.begin(), _previousCharacters.end(), isSeen);
}

std::string SelectedWordController::GetWord() const
{
    std::string word;
    for (const auto& tile : _characters)
        word += tile->Character();
    return word;
}

void SelectedWordController::ReleaseCharacters(SelectWordResult result)
{
    for (const auto& tile : TakeTiles())
    {
        DetachTile(*tile);
        tile->PlayHideAnimation(
            StateOf(result), {_pool.Get(), [tile](GameEntitiesPool& pool) { pool.ReturnToPool(*tile); }});
    }
}

void SelectedWordController::AcceptWord(WordController& acceptedWord, Callback<> onComplete)
{
    if (_sounds)
        _sounds->PlaySound(AudioName::WordMatchFly);
    const auto tiles = TakeTiles();
    size_t index = 0;
    try
    {
        for (; index < tiles.size(); ++index)
        {
            const PoolRef<WordCharacterController> slot = *acceptedWord.Characters().at(index);
            slot->Info().SetCharacterOpen();
            DetachTile(*tiles[index]);
            const auto onLanded =
                [tile = tiles[index], slot, onFirst = index == 0 ? onComplete : Callback<>()](GameEntitiesPool& pool)
            {
                // The level may have been left during the flight.
                if (slot)
                    slot->PlayShowCharacterAnimation(LetterState::Found, false);
                pool.ReturnToPool(*tile);
                onFirst();
            };
            tiles[index]->PlayAcceptAnimation(slot->GetNode(), {_pool.Get(), onLanded});
        }
    }
    catch (const std::exception& error)
    {
        std::vector<std::string> letters;
        for (const auto& tile : tiles)
            letters.push_back(tile->Character());
        for (size_t rest = index; rest < tiles.size(); ++rest)
            _pool->ReturnToPool(*tiles[rest]);
        throw KV_DebugDataHelperException(
            {{"index", int(index)},
             {"Characters.Count", int(tiles.size())},
             {"Charactesr", letters},
             {"characterController", letters.at(index)},
             {"wordController", acceptedWord.GetWord()}},
            error);
    }
}

std::vector<Ref<SelectedWordCharacterController>> SelectedWordController::TakeTiles()
{
    GetNode().GetScene().Layout(GetNode());
    return std::exchange(_characters, {});
}

void SelectedWordController::DetachTile(Tile& tile)
{
    _previousCharacters.push_back(tile);
    tile.GetNode().SetParent(_pool->GetNode(), Node::Keep::ScreenPlace);
}
