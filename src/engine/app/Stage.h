#pragma once

#include "engine/nodes/Scene.h"

#include <functional>
#include <string>

// What is currently running, such as the splash screen or the game itself: a scene with its own services.
class Stage : public Object
{
public:
    Stage(std::string name, Container& parent, Vec2 size) : Services(std::move(name), &parent), Nodes(Services, size) {}

    // Builds the nodes and binds the services. Nothing else has happened by then.
    using Builder = std::function<void(Stage&)>;

    // The nodes get their services and are created, then the eager services begin.
    void Start()
    {
        Nodes.Create(Nodes.Root());
        Services.Start();
    }

    // Declared first: it outlives the scene that it serves.
    Container Services;
    Scene Nodes;
};
