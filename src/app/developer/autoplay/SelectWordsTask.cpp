#include "app/developer/autoplay/SelectWordsTask.h"

#include "app/developer/autoplay/DisableTasks.h"
#include "base/text/Letters.h"
#include "engine/frame/Wait.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfo.h"
#include "game/play/GameLevelController.h"
#include "game/play/wheel/BoardCharacterController.h"
#include "game/play/wheel/CombineCharacterController.h"

#include <algorithm>

namespace
{
bool IsFoundAlready(const LevelInfo& level, const std::string& word)
{
    return std::ranges::count(level.AlreadyFoundWords(), word) > 0;
}
}

SelectWordsTask::SelectWordsTask(const MainGameAutoCompleteConfig& config, CombineCharacterController& wheel)
    : AutoCompleteTask(config.SelectWordsTaskSettings),
      _settings(config.SelectWordsTaskSettings),
      _wheel(wheel)
{
}

Task<> SelectWordsTask::Execute(CancelToken token)
{
    _token = token;
    SelectWords(_levels->Level(), token);
    _events->OnLevelStart.Add(this, &SelectWordsTask::OnLevelStart);
    co_await UntilCancelled(token);
    _events->OnLevelStart.Remove(this, &SelectWordsTask::OnLevelStart);
}

void SelectWordsTask::OnLevelStart(LevelInfo* levelInfo)
{
    SelectWords(levelInfo, _token);
}

Task<> SelectWordsTask::SelectWords(Ref<LevelInfo> levelInfo, CancelToken token)
{
    co_await Wait::Seconds(_settings.StartDelay, token);
    if (!IsBeingPlayed(levelInfo))
        co_return;
    std::vector<std::string> words = levelInfo->Words;
    std::erase_if(words, [&](const std::string& word) { return IsFoundAlready(*levelInfo, word); });
    for (const std::string& word : words)
        if (IsBeingPlayed(levelInfo))
            co_await SelectWord(levelInfo, word, token);
}

Task<> SelectWordsTask::SelectWord(Ref<LevelInfo> levelInfo, std::string word, CancelToken token)
{
    co_await Wait::Until(
        [&] { return !IsBeingPlayed(levelInfo) || (_interaction->IsScreenFree() && _wheel->IsInteractable()); }, token);
    if (IsBeingPlayed(levelInfo) && !IsFoundAlready(*levelInfo, word))
    {
        try
        {
            co_await SelectLetters(levelInfo, word, token);
        }
        catch (...)
        {
            ReleaseWheel();
            throw;
        }
        ReleaseWheel();
        co_await Wait::Seconds(_settings.WordCheckInterval, token);
    }
    co_await Wait::Seconds(_settings.WordSelectInterval, token);
}

Task<> SelectWordsTask::SelectLetters(Ref<LevelInfo> levelInfo, std::string word, CancelToken token)
{
    _wheel->IsInputIntercepted = true;
    for (const char32_t character : ToLetters(word))
    {
        // A helper may finish the level in the meantime.
        BoardCharacterController* letter = IsBeingPlayed(levelInfo) ? TryFindCharacterController(character) : nullptr;
        if (!letter)
        {
            ReleaseWheel();
            co_await Wait::Seconds(_settings.WordWrongInterval, token);
            break;
        }
        _wheel->UseCharacter(*letter);
        co_await Wait::Seconds(_settings.CharacterSelectInterval, token);
    }
}

BoardCharacterController* SelectWordsTask::TryFindCharacterController(char32_t character) const
{
    const std::string text = FromLetters({&character, 1});
    for (const auto& letter : _wheel->BoardCharacter())
        if (letter->Character() == text && std::ranges::count(_wheel->UsedCharacters(), letter) == 0)
            return letter.Get();
    return nullptr;
}

bool SelectWordsTask::IsBeingPlayed(const Ref<LevelInfo>& levelInfo) const
{
    return levelInfo && levelInfo == _levels->Level() && _levels->IsPlaying();
}

// The wheel submits the selected letters in its next frame.
void SelectWordsTask::ReleaseWheel()
{
    if (_wheel)
        _wheel->IsInputIntercepted = false;
}
