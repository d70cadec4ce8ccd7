#pragma once

class Container;
class Node;

// Builds the layer of dialogs and toasts and binds what opens them.
void InstallDialogs(Container& scene, Node& root);
