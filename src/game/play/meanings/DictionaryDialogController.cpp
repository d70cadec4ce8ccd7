#include "game/play/meanings/DictionaryDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/play/meanings/DictionaryWordInfoView.h"
#include "game/play/meanings/WordDescriptionOpener.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/panels/List.h"

DictionaryDialogController& DictionaryDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<DictionaryDialogController>(parent, {.Title = "Dictionary.Title", .Height = 1480});
    dialog.SetSounds(AudioName::DialogDictionary, AudioName::DialogOut);
    dialog._list = AddList(
        dialog.Panel(), Place::Fill(40, DialogHeadHeight, 40, 10), 16,
        {.Left = 0, .Top = 24, .Right = 0, .Bottom = 54});
    return dialog;
}

void DictionaryDialogController::SetupDialog(GameType gameType)
{
    std::vector<FoundWord> words = _settings->LastWordsFound();
    if (const auto excess = std::ssize(words) - std::max(_config->ShowLastFoundWordCount(), 0); excess > 0)
        words.erase(words.begin(), words.begin() + excess);
    Node& content = _list->Content();
    while (content.Children().size() > words.size())
        content.Children().back()->Destroy();
    while (content.Children().size() < words.size())
        content.GetScene().Create<DictionaryWordInfoView>(content).OnInfoClick.Add(
            this, &DictionaryDialogController::OnInfoClick);

    const bool hasMeanings = _descriptions->CanOpen();
    for (size_t i = 0; i < words.size(); ++i)
    {
        const FoundWord& word = words[words.size() - 1 - i];
        content.Children()[i]->Find<DictionaryWordInfoView>()->UpdateView(int(i), word.Word, word.IsExtra, hasMeanings);
    }
    _list->SetVerticalPosition(1);
    _analytics->TrackDictionaryClick(gameType);
}

void DictionaryDialogController::OnInfoClick(const std::string& word)
{
    _descriptions->Open("dictionary", word);
}
