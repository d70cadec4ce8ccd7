#include "game/levels/LevelInfo.h"

#include "base/random/Picks.h"
#include "game/levels/LevelWords.h"
#include "game/levels/selection/ILevelSelectService.h"
#include "kit/config/RemoteValues.h"

#include <algorithm>
#include <limits>

LevelInfo::LevelInfo(
    ILevelSelectService& selectService, ILevelPostProcessService& postProcessService, const RemoteValues& config,
    Random& random)
    : _selectService(selectService),
      _postProcessService(postProcessService),
      _config(config),
      _random(random)
{
}

std::vector<std::string> LevelInfo::AlreadyFoundWords() const
{
    std::vector<std::string> words = State.ExtraWords;
    for (const auto& word : State.Words)
        if (word->IsGuessed)
            words.push_back(word->Word);
    return words;
}

void LevelInfo::AddExtraWord(const std::string& word)
{
    if (!IsExtraWord(word))
        State.ExtraWords.push_back(word);
}

bool LevelInfo::IsExtraWord(std::string_view word) const
{
    return std::find(State.ExtraWords.begin(), State.ExtraWords.end(), word) != State.ExtraWords.end();
}

void LevelInfo::SetLevelOpened(bool isOpened)
{
    if (isOpened)
        ++ExtraData().OpenCount;
}

void LevelInfo::SetupWords()
{
    std::optional<LevelInfoState> saved = TryLoadLevelInfoState();
    if (saved && saved->HasUnguessedWord())
    {
        State = std::move(*saved);
        for (const auto& word : State.Words)
            Words.push_back(word->Word);
    }
    else
        LoadLevelInfo();

    // Uses a separate generator, so that shuffling the wheel does not affect any other random results.
    Random random(uint32_t(_random.Range(0, std::numeric_limits<int32_t>::max())));
    const std::u32string letters = LevelWords::WheelLetters(Words);
    const auto shuffled = Shuffle(std::vector<char32_t>(letters.begin(), letters.end()), random);
    Characters.assign(shuffled.begin(), shuffled.end());
}

void LevelInfo::LoadLevelInfo()
{
    const std::string levelId = _selectService.ResolveNextLevel();
    std::string packId;
    // Removes duplicates, because a word can only be found once.
    const std::vector<std::string> words = LevelWords::Without(LoadWords(levelId, packId), {});

    bool isPostProcessed = false;
    std::vector<std::string> processed = _postProcessService.ProcessWords(levelId, words, isPostProcessed);
    if (processed.empty() || LevelWords::Without(processed, {""}) != processed)
    {
        processed = words;
        isPostProcessed = false;
    }

    State = {};
    ExtraData().LevelId = levelId;
    ExtraData().AnalyticsPackId = packId;
    ExtraData().IsPostProcessEnabled = isPostProcessed;
    ExtraData().OriginalWordsCount = int(words.size());
    ExtraData().AddedWords = LevelWords::Without(processed, words);
    ExtraData().RemovedWords = LevelWords::Without(words, processed);

    Random random(uint32_t(_random.Range(0, std::numeric_limits<int32_t>::max())));
    Words = LevelWords::Order(std::move(processed), _config.SortWordsAlphabetically(), random);
    for (const std::string& word : Words)
        State.Words.push_back(std::make_shared<WordInfo>(word));
}
