#pragma once

class Container;

// Binds the sounds of the main scene; the music begins with it.
void InstallSounds(Container& scene);
