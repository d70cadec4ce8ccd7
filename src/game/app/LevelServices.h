#pragma once

class Container;

// Binds what is remembered about the player for the choice of levels.
void InstallMetrics(Container& scene);
