#include "app/migrations/Migrations.h"
#include "base/log/Dbg.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "engine/preferences/Preferences.h"
#include "game/hints/HintTypeConverter.h"
#include "game/levels/LevelInfoState.h"
#include "kit/texts/languages/LocaleNames.h"

#include <algorithm>

namespace
{
// At that time, each language had up to 20 packs, each with a saved board.
constexpr int PacksCount = 20;
constexpr const char* LevelInfoSerializationVersion = "v4";

void SetUnlocked(SavedGame& game, const std::string& element, std::string_view locale, bool isUnlocked)
{
    game.Data.SetInt("_IsGameElementUnLock_" + element + "_" + std::string(locale), isUnlocked);
}

// Calls back with the key and text of each saved board of a language.
template <class Function>
void ForEachBoard(SavedGame& game, std::string_view locale, int firstPack, Function function)
{
    for (int pack = firstPack; pack < PacksCount; ++pack)
    {
        const std::string key = "_BoardState" + std::string(locale) + std::to_string(pack);
        if (const std::string text = game.Data.GetString(key); !text.empty())
            function(key, text);
    }
}

// Opens the letters that a hint entry lists: either how many from the start of the word, or their positions, such as
// "0#2".
void OpenLetters(WordInfo& word, const std::string& hint, bool isByPosition)
{
    if (!isByPosition)
    {
        for (int i = 0; i < ParseInt(hint); ++i)
            word.Characters.at(size_t(i))->IsCharacterOpen = true;
        return;
    }
    for (const std::string& position : Split(hint, "#"))
    {
        if (!position.empty())
            word.Characters.at(size_t(ParseInt(position)))->IsCharacterOpen = true;
    }
}

// Old boards have a line of found words, and a line of all words, each followed by its opened letters. If there is
// another line before these two, opened letters are listed by position.
LevelInfoState ConvertOldState(const std::string& text)
{
    const std::vector<std::string> lines = Split(text, "\n");
    const bool isByPosition = lines.size() == 3;
    LevelInfoState board;
    board.Version = "v3";
    board.IsLevelWithEventMechanics = true;
    if (lines.size() != 2 && !isByPosition)
        return board;

    std::vector<std::string> found = Split(lines[lines.size() - 2], ";");
    const std::vector<std::string> words = Split(lines.back(), ";");
    for (size_t i = 0; i < words.size(); i += 2)
    {
        // An empty word could never be found.
        if (words[i].empty())
            continue;
        WordInfo& word = *board.Words.emplace_back(std::make_shared<WordInfo>(words[i]));
        if (const auto position = std::ranges::find(found, word.Word); position != found.end())
        {
            found.erase(position);
            word.IsGuessed = true;
            for (const auto& letter : word.Characters)
                letter->IsCharacterOpen = true;
        }
        else if (i + 1 < words.size())
            OpenLetters(word, words[i + 1], isByPosition);
    }
    std::ranges::copy_if(
        found, std::back_inserter(board.ExtraWords), [](const std::string& word) { return !word.empty(); });
    return board;
}
}

void Migration_2_5(SavedGame& game)
{
    const std::string tutorial = "IsHintsTutorialShownPropertyName_" + HintTypeConverter::MapToOldName(HintType::Hint1);
    for (const std::string_view locale : LocaleNames)
    {
        SetUnlocked(game, "SeaHorse", locale, game.Data.GetInt(tutorial) > 0);
        SetUnlocked(game, "Aquarium", locale, game.Data.GetInt("_AquariumTutorialShown") > 0);
    }
}

void Migration_2_6(SavedGame& game)
{
    for (const std::string_view locale : LocaleNames)
    {
        ForEachBoard(
            game, locale, -1,
            [&](const std::string& key, const std::string& text)
            {
                // A text with braces is a record already.
                if (text.find('{') != std::string::npos)
                    return;
                std::string converted;
                try
                {
                    converted = LevelInfoHelper::SerializeLevelInfoState(ConvertOldState(text));
                }
                catch (const std::exception& error)
                {
                    Dbg::LogWarning(Format(
                        "[{0}] Can't convert Game Board State: {1}\n Exception: {2}", "Migration_2_6", text,
                        error.what()));
                }
                game.Data.SetString(key, converted);
            });
        SetUnlocked(game, "Crab", locale, false);
        SetUnlocked(game, "Jellyfish", locale, false);
    }
}

void Migration_2_7(SavedGame& game)
{
    for (const std::string_view locale : LocaleNames)
    {
        ForEachBoard(
            game, locale, 0,
            [&](const std::string& key, const std::string& text)
            {
                LevelInfoState board = LevelInfoHelper::DeserializeLevelInfoState(text);
                std::vector<std::shared_ptr<CharacterInfo>> letters;
                for (const auto& word : board.Words)
                    letters.insert(letters.end(), word->Characters.begin(), word->Characters.end());
                // Only old boards contain -1, for "none". Their types are one too low.
                const auto isOldNone = [](const auto& letter) { return int(letter->EventMechanicType) == -1; };
                if (std::ranges::any_of(letters, isOldNone))
                {
                    for (const auto& letter : letters)
                        letter->EventMechanicType = EventMechanicType(int(letter->EventMechanicType) + 1);
                }
                game.Data.SetString(key, LevelInfoHelper::SerializeLevelInfoState(board));
            });
    }
}

void Migration_2_11_1(SavedGame& game)
{
    Migration_2_7(game);
    const auto renew = [&](const std::string& key, const std::string& text)
    {
        LevelInfoState board = LevelInfoHelper::DeserializeLevelInfoState(text);
        board.ConfigVer = "0.0.0";
        board.Version = LevelInfoSerializationVersion;
        game.Data.SetString(key, LevelInfoHelper::SerializeLevelInfoState(board));
    };
    for (const std::string_view locale : LocaleNames)
    {
        ForEachBoard(game, locale, 0, renew);
        const std::string daily = "_DailyLevelBoardState" + std::string(locale);
        if (const std::string text = game.Data.GetString(daily); !text.empty())
            renew(daily, text);
    }
}

void Migration_2_12(SavedGame& game)
{
    const std::string locale = game.Data.GetString("_LocaleName", "en");
    for (int pack = 0; pack < PacksCount; ++pack)
    {
        if (!game.Data.GetString("_BoardState" + locale + std::to_string(pack)).empty())
            game.Data.SetInt("_isLevelOpened" + locale + std::to_string(pack), 1);
    }
}
