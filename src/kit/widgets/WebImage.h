#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"

class Files;
class HttpClient;
class Pictures;

// Shows a picture from the web on the Image of its node. Each picture is fetched once and then kept on the device.
class WebImage : public Component
{
public:
    // Calls back when the picture is shown. If it cannot be loaded, the old picture stays and there is no call.
    Task<> LoadImage(std::string url, Callback<> onComplete = {});

private:
    Service<HttpClient> _web;
    Service<const Files> _files;
    Service<Pictures> _pictures;
    // The picture that was requested last. Answers to earlier requests are ignored.
    std::string _wanted;
};
