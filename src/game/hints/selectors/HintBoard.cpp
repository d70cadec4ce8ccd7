#include "game/hints/selectors/HintBoard.h"

#include "base/collections/Search.h"
#include "game/levels/DepthSecretsLevelInfo.h"
#include "game/play/board/WordController.h"
#include "game/play/board/WordsListController.h"

HintBoard::HintBoard(const WordsListController& rows, const LevelInfo& level) : _rows(rows)
{
    for (const auto& row : rows.Words())
        Words.push_back(&row->Info());
    if (const auto* crossword = dynamic_cast<const DepthSecretsLevelInfo*>(&level))
        Level = {true, crossword->SeparateWords};
}

std::vector<HintAffectedCharacterInfo> HintBoard::ToSlots(const HintLetters& letters) const
{
    std::vector<HintAffectedCharacterInfo> slots;
    for (const HintLetter& letter : letters)
    {
        const int row = IndexWhere(Words, [&](const WordInfo* word) { return word == letter.Word; });
        slots.push_back({_rows.Words().at(size_t(row)), letter.CharIndex});
    }
    return slots;
}
