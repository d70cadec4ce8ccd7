#include "game/play/meanings/WordDescriptionOpener.h"

#include "game/analytics/AppAnalytics.h"
#include "game/play/meanings/MeaningWordsController.h"
#include "game/play/meanings/WordDescriptionDialogController.h"
#include "kit/dialogs/DialogsManager.h"

bool WordDescriptionOpener::CanOpen() const
{
    return _meanings.IsAvailable();
}

void WordDescriptionOpener::Open(const std::string& place, const std::string& word)
{
    _dialogs.ShowDialogWithStayBanner<WordDescriptionDialogController>().SetupDialog(word);
    _analytics.TrackWordDescriptionClick(place, word);
}
