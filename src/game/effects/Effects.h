#pragma once

class Container;
class Node;

// Binds the pools of what flies and glows, and their settings. They lie below the root of the scene.
void InstallEffects(Container& scene, Node& root);
