#pragma once

class Container;

// Binds the services of features that are not built yet. They answer, but have nothing to show.
// They ask for Preferences, PlayerSettings, both forms of services/consent and what InstallConfiguration binds. A
// feature that comes takes its lines out.
void InstallNeighbours(Container& container);
