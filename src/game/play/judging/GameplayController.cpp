#include "game/play/judging/GameplayController.h"

#include "base/log/GameExceptions.h"
#include "base/text/Letters.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/WordReports.h"
#include "game/progress/QuestsEvents.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/sound/SoundManager.h"

// For reports: which words there are and which of them are guessed.
static std::string DescribeWords(const LevelInfo& level)
{
    Json words = Json::Array();
    for (const auto& info : level.WordInfos())
    {
        Json word = Json::Object();
        word.Set("W", info->Word);
        word.Set("IG", info->IsGuessed);
        words.Add(std::move(word));
    }
    return words.Write();
}

void GameplayController::Construct(LevelEvents& events)
{
    OnWordFound.Add(&events, [](LevelEvents& events) { events.OnWordJudged(); });
    events.OnLevelClear.Add(this, &GameplayController::OnLevelClear);
}

bool GameplayController::Setup(LevelInfo& level)
{
    _level = level;
    try
    {
        _words->Setup(level);
        _board->LayoutWords(level);
    }
    catch (const std::exception& error)
    {
        throw KV_DebugDataHelperException(
            {{"_levelInfo", LevelInfoHelper::SerializeLevelInfoState(level.State)}}, error);
    }
    IsMadeMistake = false;
    _isAllWordsGuessed = _words->IsAllWordsGuessed();
    return _isAllWordsGuessed;
}

bool GameplayController::HasFoundWords() const
{
    return _level && !_level->AlreadyFoundWords().empty();
}

SelectWordResult GameplayController::OnWordSelected(IWordController& word, bool isUseHint)
{
    if (!_levelController->IsPlaying())
    {
        word.ReleaseCharacters(SelectWordResult::None);
        return SelectWordResult::None;
    }
    const std::string text = word.GetWord();
    const WordVerdict verdict = JudgeWord(*_level, text);
    Commit(verdict);
    OnWordFound(verdict.Result, text, isUseHint);
    if (_level->State.HasUnguessedWord())
        _levelController->SaveBoard();
    else
        _levelController->SaveProgress();
    _reports->OnWordJudged(*_level, _levelController->GameType(), text, verdict);
    Show(word, verdict, isUseHint);
    return verdict.Result;
}

void GameplayController::Commit(const WordVerdict& verdict)
{
    ExtraLevelData& counters = _level->ExtraData();
    if (verdict.Result == SelectWordResult::Found)
    {
        WordInfo& word = *_level->WordInfos().at(size_t(verdict.Row));
        word.IsGuessed = true;
        for (const auto& letter : word.Characters)
            letter->SetCharacterOpen();
        counters.IsHintUsedAfterLastWord = false;
        _words->SaveProgress();
    }
    else if (verdict.Result == SelectWordResult::ExtraWord)
        _level->AddExtraWord(verdict.Word);
    else if (verdict.Result == SelectWordResult::NotFound)
    {
        ++counters.WrongWordsFound;
        IsMadeMistake = IsMadeMistake || CountCharacters(verdict.Word) > 1;
    }
}

void GameplayController::Show(IWordController& word, const WordVerdict& verdict, bool isUseHint)
{
    switch (verdict.Result)
    {
    case SelectWordResult::Found:
        MoveLettersToBoard(word, verdict, isUseHint);
        if (!_tutorials->HasAnyTutorial(ShowTutorialEventType::OnStartLevel))
            _tutorials->ShowTutorialQueued(ShowTutorialEventType::OnWordFound, false);
        return;
    case SelectWordResult::ExtraWord:
        OnExtraWordShown(word.GetSpawnEffectsAnchor());
        _sounds->PlaySound(AudioName::WordAdditional);
        break;
    case SelectWordResult::AlreadyFound:
        _levelController->OnWordAlreadyFound(verdict.Word);
        _sounds->PlaySound(AudioName::WordRepeated);
        break;
    default:
        _sounds->PlaySound(AudioName::WordWrong);
        break;
    }
    word.ReleaseCharacters(verdict.Result);
}

// Nothing can be touched until the first letter has landed.
void GameplayController::MoveLettersToBoard(IWordController& word, const WordVerdict& verdict, bool isUseHint)
{
    WordController& row = *_words->Words().at(size_t(verdict.Row));
    // Letters that appear trigger the check for the end of the level. If the word has none left to appear, for example
    // after a restart, check when it lands. After a hint, UpdateOpenCharacter checks anyway.
    const bool shouldCheckForEnd = !isUseHint && !row.HasCharacterToShow();
    _input->Lock(*this);
    try
    {
        word.AcceptWord(
            row, {this, [text = verdict.Word, shouldCheckForEnd](GameplayController& self)
                  {
                      self.OnWordLanded(text);
                      if (shouldCheckForEnd)
                          self.CheckForAllWordsGuessed();
                  }});
    }
    catch (const std::exception& error)
    {
        _input->Unlock(*this);
        throw KV_DebugDataHelperException({{"_levelInfo.Words", DescribeWords(*_level)}}, error);
    }
}

void GameplayController::OnWordLanded(const std::string& word)
{
    _levelController->OnWordGuessed(word);
    _sounds->PlaySound(AudioName::WordMatch);
}

void GameplayController::UpdateOpenCharacter(WordCharacterController& letter, bool isHint)
{
    if (isHint)
        if (WordController* word = _words->GetOpenedWord(letter.Index().Word))
            OnWordSelected(*word, true);
    OnCharacterOpen(&letter, isHint);
    CheckForAllWordsGuessed();
}

void GameplayController::CheckForAllWordsGuessed()
{
    if (_isAllWordsGuessed)
        return;
    _isAllWordsGuessed = !_level->State.HasUnguessedWord();
    if (_isAllWordsGuessed)
        _levelController->OnAllWordsGuessed(true);
    _input->Unlock(*this);
}

// Unblocks touches, because letters that are still flying cannot do it any more.
void GameplayController::OnLevelClear()
{
    _input->Unlock(*this);
}

void GameplayController::UpdateWordsByHint()
{
    _level->State.IsUseHintOnLevel = true;
    _level->ExtraData().IsHintUsedAfterLastWord = true;
    _quests->OnHintUsed();
}
