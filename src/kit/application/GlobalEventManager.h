#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "services/web/WebResourceDownloader.h"

#include <string>

// Events that concern many features which do not know each other. Call an event to raise it.
class GlobalEventManager : public Object
{
public:
    // Saved data was replaced from outside: by the copy in the cloud (false) or by developer tools (true).
    Event<bool> OnPlayerSettingsRestored;
    Event<> OnRemoteDataFetched;
    // Passes the name of the new locale.
    Event<std::string> OnLocaleChanged;
    Event<DownloadEventType> OnDownloadManagerStateChanged;
    // Passes the id of the completed quest.
    Event<std::string> OnQuestComplete;
    // Passes the name of the advertising source that brought the player to the game.
    Event<std::string> OnMediaSourceChanged;
    Event<bool> OnAppPause;
    Event<bool> OnAppFocus;
};
