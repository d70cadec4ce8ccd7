#pragma once

#include "services/web/WebResource.h"

#include <deque>
#include <memory>

enum class DownloadEventType
{
    Start = 0,
    Finish = 1
};

// Downloads one resource after the other, in the order in which they were added.
class WebResourceDownloader : public Object
{
public:
    explicit WebResourceDownloader(HttpClient& http) : _http(http) {}

    // Raised when the first download begins and when none is left.
    Event<DownloadEventType> OnDownloadStateChangedEvent;
    bool IsDownloading() const { return _isDownloading; }

    void AddToQueue(std::shared_ptr<WebResource> resource);
    // Downloads a text. Throws an error if that fails.
    Task<std::string> LoadText(std::string url);

private:
    Task<> Run();
    Task<> Download(std::shared_ptr<WebResource> resource);

    HttpClient& _http;
    std::deque<std::shared_ptr<WebResource>> _resourceQueue;
    bool _isRunning = false;
    bool _isDownloading = false;
};
