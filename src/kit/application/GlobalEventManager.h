#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "services/web/WebResourceDownloader.h"

#include <string>

// What concerns many features that do not know each other. Call an event to raise it.
class GlobalEventManager : public Object
{
public:
    // The saved data were replaced as a whole: by the cloud copy (false) or by developer tools (true).
    Event<bool> OnPlayerSettingsRestored;
    Event<> OnRemoteDataFetched;
    // The new locale name.
    Event<std::string> OnLocaleChanged;
    Event<DownloadEventType> OnDownloadManagerStateChanged;
    // The id of the quest.
    Event<std::string> OnQuestComplete;
    // Which advertisement brought the player.
    Event<std::string> OnMediaSourceChanged;
    Event<bool> OnAppPause;
    Event<bool> OnAppFocus;
};
