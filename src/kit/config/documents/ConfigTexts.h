#pragma once

#include "base/tasks/Task.h"
#include "engine/resources/Files.h"
#include "kit/config/RCConsts.h"
#include "services/web/WebResourceDownloader.h"

class CloudRemoteConfiguration;

// Where configuration documents come from: the game itself, the cloud, the web or the player's own copy.
class ConfigTexts : public Object
{
public:
    // Where the player's own copies are.
    static constexpr const char* CopiesFolder = "Configs";

    ConfigTexts(const RCConsts& consts, CloudRemoteConfiguration& cloud, WebResourceDownloader& web, Files& files);

    // The text that came with the game. Throws if there is no such document.
    std::string GetDefaultConfigText(const std::string& name) const;
    // The current text: that of the cloud once it is in use, until then the built-in one.
    std::string GetRemoteConfigData(const std::string& name) const;
    // From now on texts come from the cloud, which has the built-in ones as its defaults.
    void UseCloud() { _usesCloud = true; }
    bool IsCloudUsed() const { return _usesCloud; }

    Task<std::string> RequestWebJson(std::string url);

    std::optional<std::string> TryLoadCachedConfig(const std::string& name) const;
    // Keeps a text for the next start. A text that equals the built-in one needs no copy, so the old copy is deleted.
    void SaveRemoteConfig(const std::string& name, const std::string& text) const;

private:
    const RCConsts& _consts;
    CloudRemoteConfiguration& _cloud;
    WebResourceDownloader& _web;
    Files& _files;
    bool _usesCloud = false;
};
