#pragma once

class Container;

// Binds the remote configuration with all its documents. It asks for the services of App, GlobalEventManager, Device,
// HttpClient, IRemoteConfiguration, ICloudBackend, PlayerSettings, AppAnalytics and Random.
void InstallConfiguration(Container& container);
