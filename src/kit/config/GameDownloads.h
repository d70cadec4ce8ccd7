#pragma once

#include "kit/application/GlobalEventManager.h"
#include "services/web/WebResourceDownloader.h"

// Downloads that tell the whole game through GlobalEventManager when they begin and end.
class GameDownloads : public WebResourceDownloader
{
public:
    GameDownloads(HttpClient& http, GlobalEventManager& events) : WebResourceDownloader(http)
    {
        OnDownloadStateChangedEvent.Add(
            &events, [](GlobalEventManager& hub, DownloadEventType type) { hub.OnDownloadManagerStateChanged(type); });
    }
};
