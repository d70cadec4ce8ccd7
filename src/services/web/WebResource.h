#pragma once

#include "base/events/Event.h"
#include "base/tasks/CompletionSource.h"
#include "services/web/HttpClient.h"

// Something to download, and what to do with it afterwards.
class WebResource : public Object
{
public:
    const std::string& Url() const { return _url; }
    float Progress() const { return _progress; }
    Event<float> OnProgressEvent;

    // Whether a valid copy is already on this device, so that nothing has to be downloaded.
    virtual bool IsPresent() { return false; }
    virtual void HandleData(std::string data) = 0;
    virtual void OnDownloadFailed() {}

    void SetProgress(float progress)
    {
        _progress = progress;
        OnProgressEvent(progress);
    }

protected:
    explicit WebResource(std::string url) : _url(std::move(url)) {}

private:
    const std::string _url;
    float _progress = 0;
};

// A text that somebody waits for.
class TextAssetWebResource : public WebResource
{
public:
    explicit TextAssetWebResource(std::string url) : WebResource(std::move(url)) {}

    // Fails when the text cannot be downloaded.
    Task<std::string> GetText() const { return _text.GetTask(); }

    void HandleData(std::string data) override { _text.SetResult(std::move(data)); }
    void OnDownloadFailed() override
    {
        _text.SetError(std::make_exception_ptr(std::runtime_error("cannot download " + Url())));
    }

private:
    CompletionSource<std::string> _text;
};
