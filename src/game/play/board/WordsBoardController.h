#pragma once

#include "base/events/Event.h"
#include "base/geometry/Geometry.h"
#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"

class LevelInfo;
class WordsListController;

// Gives the words their places on the board, with the largest slots that fit: in columns, or as they cross.
class WordsBoardController : public Component
{
public:
    // Raised at the end of the frame in which the words have got new places.
    Event<> OnBoardLayout;

    void LayoutWords(LevelInfo& level);
    Vec2 CellSize() const { return {_cellSize, _cellSize}; }
    // The lengths of the words, column by column; a crossword has none.
    const std::vector<std::vector<int>>& WordsLenghtMatrix() const { return _wordsLengthMatrix; }

    void OnResize() override;

private:
    Task<> AnnounceLayout();

    Service<WordsListController> _words;
    Ref<LevelInfo> _level;
    float _cellSize = 0;
    std::vector<std::vector<int>> _wordsLengthMatrix;
    bool _isAnnouncing = false;
};
