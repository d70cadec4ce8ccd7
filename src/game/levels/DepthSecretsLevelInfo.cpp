#include "game/levels/DepthSecretsLevelInfo.h"

#include "base/collections/Search.h"
#include "base/json/PlainRecords.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/levels/database/CrosswordLevelsDatabase.h"

#include <algorithm>

DepthSecretsLevelInfo::DepthSecretsLevelInfo(
    int totalLevelId, ILevelSelectService& selectService, ILevelPostProcessService& postProcessService,
    CrosswordLevelsDatabase& database, const RemoteValues& config, Random& random, DepthSecretsPlayerSettings& settings)
    : LevelInfo(selectService, postProcessService, config, random),
      _database(database),
      _settings(settings)
{
    LevelInPackId = totalLevelId;
    TotalLevelId = totalLevelId;
    SetupWords();
    FindSeparateWords();
    JoinCrossings();
}

bool DepthSecretsLevelInfo::HasWordInDictionary(const std::string& word) const
{
    return _database.HasWord(word);
}

std::vector<std::string> DepthSecretsLevelInfo::LoadWords(const std::string& levelId, std::string& packId)
{
    packId = _database.GetMetadataVersion();
    Crossword = {};
    std::vector<std::string> words;
    for (const CrosswordWordData& word : _database.GetLevel(levelId))
    {
        Crossword.Words.push_back({word.Position, word.Word, word.IsHorizontal});
        const CrosswordCell last = Crossword.Words.back().GetLastPosition();
        Crossword.Width = std::max(Crossword.Width, last.Row + 1);
        Crossword.Height = std::max(Crossword.Height, last.Column + 1);
        words.push_back(word.Word);
    }
    return words;
}

std::optional<LevelInfoState> DepthSecretsLevelInfo::TryLoadLevelInfoState()
{
    const std::string board = _settings.BoardState;
    const std::string model = _settings.BoardModel;
    if (board.empty() || model.empty())
        return {};
    Crossword = {};
    Guarded("saved crossword", [&] { Crossword = ReadPlain<CrosswordModel>(model); });
    LevelInfoState state = LevelInfoHelper::DeserializeLevelInfoState(board);
    const auto isPlaced = [&](const auto& word) { return Crossword.FindWord(word->Word); };
    if (!std::all_of(state.Words.begin(), state.Words.end(), isPlaced))
        return {};
    return state;
}

void DepthSecretsLevelInfo::SaveLevelInfoState()
{
    _settings.BoardState = LevelInfoHelper::SerializeLevelInfoState(State);
    _settings.BoardModel = WritePlain(Crossword);
}

void DepthSecretsLevelInfo::SetLevelOpened(bool isOpened)
{
    LevelInfo::SetLevelOpened(isOpened);
    if (isOpened)
        _settings.IsLevelOpened = true;
    else
        _settings.ResetLevelOpened();
}

bool DepthSecretsLevelInfo::IsReopen() const
{
    return _settings.IsLevelOpened;
}

void DepthSecretsLevelInfo::FindSeparateWords()
{
    for (const CrosswordWordModel& word : Crossword.Words)
    {
        const auto isCrossing = [&](const CrosswordWordModel& other)
        { return word.GetCharIndexIntersectingWord(other) >= 0; };
        if (std::none_of(Crossword.Words.begin(), Crossword.Words.end(), isCrossing))
            SeparateWords.push_back(word.Word);
    }
}

void DepthSecretsLevelInfo::JoinCrossings()
{
    std::map<CrosswordCell, BoardIndex> shown;
    for (const bool isHorizontal : {false, true})
        for (const CrosswordWordModel& word : Crossword.Words)
        {
            const int row = IndexWhere(Words, [&](const std::string& text) { return text == word.Word; });
            if (word.IsHorizontal != isHorizontal || row < 0)
                continue;
            int letter = 0;
            for (const CrosswordCell& cell : word.GeneratePositions())
            {
                const BoardIndex index{row, letter++};
                const auto [known, isNew] = shown.emplace(cell, index);
                if (isNew)
                    continue;
                const BoardIndex other = known->second;
                HiddenToShownCharacters.emplace(index, other);
                State.Words.at(size_t(index.Word))->Characters.at(size_t(index.Letter)) =
                    State.Words.at(size_t(other.Word))->Characters.at(size_t(other.Letter));
            }
        }
}
