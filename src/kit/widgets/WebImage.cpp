#include "kit/widgets/WebImage.h"

#include "base/hashes/Hashes.h"
#include "engine/drawing/pictures/Image.h"
#include "engine/resources/Files.h"
#include "services/web/HttpClient.h"

Task<> WebImage::LoadImage(std::string url, Callback<> onComplete)
{
    const std::string name = "cache/" + GetMD5(url);
    _wanted = name;
    if (url.empty())
    {
        onComplete();
        co_return;
    }
    if (!_files->Exists(name))
    {
        const HttpResponse answer = co_await _web->Get({.Url = std::move(url)});
        if (!answer.IsSuccess())
            co_return;
        _files->CreateFolder("cache");
        _files->Write(name, answer.Body);
    }
    if (!_pictures->Has(name) && !_pictures->Add(name, _files->PathOf(name)))
    {
        _files->Delete(name);
        co_return;
    }
    if (_wanted != name)
        co_return;
    Find<Image>()->SetPicture(name);
    onComplete();
}
