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
    ConfigTexts(const RCConsts& consts, CloudRemoteConfiguration& cloud, WebResourceDownloader& web, Files& files);

    // What came with the game; an absent document is an error.
    std::string GetDefaultConfigText(const std::string& name) const;
    // What counts now.
    std::string GetRemoteConfigData(const std::string& name) const;
    // From now on the cloud answers: it knows the defaults.
    void UseCloud() { _usesCloud = true; }
    bool IsCloudUsed() const { return _usesCloud; }

    Task<std::string> RequestWebJson(std::string url);

    std::optional<std::string> TryLoadCachedConfig(const std::string& name) const;
    // For the next start. What came with the game needs no copy: the last one goes.
    void SaveRemoteConfig(const std::string& name, const std::string& text) const;

private:
    const RCConsts& _consts;
    CloudRemoteConfiguration& _cloud;
    WebResourceDownloader& _web;
    Files& _files;
    bool _usesCloud = false;
};
