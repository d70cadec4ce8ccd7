#pragma once

#include "cloud/teams/TeamRecords.h"
#include "engine/nodes/Component.h"

class Image;

// A team's crest: a shape, a pattern within it, and a sign on both.
class TeamCrestImageComponent : public Component
{
public:
    static TeamCrestImageComponent& Build(Node& parent, const Place& place);

    void Setup(const TeamCrestInfo& crest);

private:
    Ref<Image> _shape;
    Ref<Image> _fill;
    Ref<Image> _icon;
};
