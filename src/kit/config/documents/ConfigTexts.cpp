#include "kit/config/documents/ConfigTexts.h"

#include "base/errors/Errors.h"
#include "base/log/ExceptionLog.h"
#include "cloud/CloudRequest.h"
#include "services/cloud/client/CloudRemoteConfiguration.h"

namespace
{
std::string CopyPath(const std::string& name)
{
    return std::string(ConfigTexts::CopiesFolder) + "/" + name + ".json";
}
}

ConfigTexts::ConfigTexts(
    const RCConsts& consts, CloudRemoteConfiguration& cloud, WebResourceDownloader& web, Files& files)
    : _consts(consts),
      _cloud(cloud),
      _web(web),
      _files(files)
{
}

std::string ConfigTexts::GetDefaultConfigText(const std::string& name) const
{
    return RemoteValueText(_consts.GetDefaultJson(name));
}

std::string ConfigTexts::GetRemoteConfigData(const std::string& name) const
{
    return _usesCloud ? _cloud.GetText(name) : GetDefaultConfigText(name);
}

Task<std::string> ConfigTexts::RequestWebJson(std::string url)
{
    std::string text = co_await _web.LoadText(std::move(url));
    // A published document cannot be longer. An endless text takes seconds to show, and hundreds of megabytes.
    if (text.size() > MaxCloudBytes)
        throw FormatError("an endless document");
    co_return text;
}

std::optional<std::string> ConfigTexts::TryLoadCachedConfig(const std::string& name) const
{
    return _files.Read(CopyPath(name));
}

void ConfigTexts::SaveRemoteConfig(const std::string& name, const std::string& text) const
{
    Guarded(
        "ConfigTexts::SaveRemoteConfig",
        [&]
        {
            const RemoteValue* builtIn = _consts.TryGetDefaultJson(name);
            if (builtIn && text == RemoteValueText(*builtIn))
                return _files.Delete(CopyPath(name));
            if (text == _files.Read(CopyPath(name)))
                return;
            _files.CreateFolder(CopiesFolder);
            _files.Write(CopyPath(name), text);
        });
}
