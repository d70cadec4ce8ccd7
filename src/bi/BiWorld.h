#pragma once

class AppLifeCycleController;
class Device;
class HttpClient;

namespace Bi
{
class BiSettings;
class ICrashInfoSource;
class ITimeProvider;
class LocalFileIo;

// What the client needs from outside.
struct BiWorld
{
    BiSettings& Settings;
    ITimeProvider& Time;
    AppLifeCycleController& LifeCycle;
    LocalFileIo& Io;
    HttpClient& Web;
    Device& Machine;
    // May be null.
    ICrashInfoSource* Crashes;
};
}
