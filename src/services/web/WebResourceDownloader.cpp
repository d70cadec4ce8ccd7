#include "services/web/WebResourceDownloader.h"

#include "base/log/Dbg.h"
#include "engine/frame/Wait.h"

namespace
{
// In seconds. A server that never answers must not block the rest of the queue.
constexpr double TimeLimit = 30;
}

void WebResourceDownloader::AddToQueue(std::shared_ptr<WebResource> resource)
{
    if (resource->IsPresent())
        return;
    _resourceQueue.push_back(std::move(resource));
    if (!_isRunning)
        Run();
}

Task<std::string> WebResourceDownloader::LoadText(std::string url)
{
    const auto resource = std::make_shared<TextAssetWebResource>(std::move(url));
    AddToQueue(resource);
    return resource->GetText();
}

Task<> WebResourceDownloader::Run()
{
    _isRunning = true;
    co_await Wait::NextUpdate();
    _isDownloading = true;
    OnDownloadStateChangedEvent(DownloadEventType::Start);
    while (!_resourceQueue.empty())
    {
        const auto resource = std::move(_resourceQueue.front());
        _resourceQueue.pop_front();
        co_await Download(resource);
    }
    _isDownloading = _isRunning = false;
    OnDownloadStateChangedEvent(DownloadEventType::Finish);
}

Task<> WebResourceDownloader::Download(std::shared_ptr<WebResource> resource)
{
    HttpRequest request{resource->Url()};
    request.TimeLimit = TimeLimit;
    request.OnProgress = Callback<float>(resource.get(), &WebResource::SetProgress);
    HttpResponse response = co_await _http.Get(std::move(request));
    if (response.IsSuccess())
    {
        Guarded("WebResource::HandleData", [&] { resource->HandleData(std::move(response.Body)); });
        co_return;
    }
    const char* kind = response.Result == HttpResult::ProtocolError ? "WebRequest HTTP Error: " : "WebRequest Error: ";
    Dbg::LogError(kind + response.Error + " url: " + resource->Url());
    Guarded("WebResource::OnDownloadFailed", [&] { resource->OnDownloadFailed(); });
}
