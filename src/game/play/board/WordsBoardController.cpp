#include "game/play/board/WordsBoardController.h"

#include "base/text/Letters.h"
#include "engine/frame/Wait.h"
#include "game/play/board/BoardLayout.h"
#include "game/play/board/WordsListController.h"

#include <algorithm>

namespace
{
// Wider boards would lead the eye too far.
constexpr float MaxWidth = 1160;

BoardLayout LayoutOf(const LevelInfo& level, Vec2 size)
{
    if (const auto* crossword = dynamic_cast<const DepthSecretsLevelInfo*>(&level))
        return LayoutCrossword(crossword->Crossword, level.Words, size);
    std::vector<int> lengths;
    for (const std::string& word : level.Words)
        lengths.push_back(int(CountCharacters(word)));
    return LayoutColumns(lengths, size);
}
}

void WordsBoardController::LayoutWords(LevelInfo& level)
{
    _level = level;
    const auto& words = _words->Words();
    const Vec2 available = GetNode().Size();
    const Vec2 size{std::min(available.X, MaxWidth), available.Y};
    const Vec2 corner{(available.X - size.X) / 2, 0};
    const BoardLayout layout = LayoutOf(level, size);
    _cellSize = layout.CellSize;
    _wordsLengthMatrix = layout.WordsLenghtMatrix;
    const float step = layout.CellSize + layout.CellsSpacing;
    for (size_t i = 0; i < words.size(); ++i)
    {
        const WordPlace& place = layout.Words.at(i);
        words[i]->LayoutCharacters(
            place.Position + corner, place.Size, layout.CellSize, place.IsHorizontal ? Vec2{step, 0} : Vec2{0, step});
    }
    AnnounceLayout();
}

void WordsBoardController::OnResize()
{
    if (_level && !_words->Words().empty())
        LayoutWords(*_level);
}

Task<> WordsBoardController::AnnounceLayout()
{
    if (std::exchange(_isAnnouncing, true))
        co_return;
    co_await Wait::EndOfFrame();
    _isAnnouncing = false;
    OnBoardLayout();
}
