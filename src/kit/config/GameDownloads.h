#pragma once

#include "kit/application/GlobalEventManager.h"
#include "services/web/WebResourceDownloader.h"

// Downloads whose beginning and end the whole game can hear.
class GameDownloads : public WebResourceDownloader
{
public:
    GameDownloads(HttpClient& http, GlobalEventManager& events) : WebResourceDownloader(http)
    {
        OnDownloadStateChangedEvent.Add(
            &events, [](GlobalEventManager& hub, DownloadEventType type) { hub.OnDownloadManagerStateChanged(type); });
    }
};
