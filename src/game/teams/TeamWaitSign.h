#pragma once

#include "game/teams/FirestoreTeamsController.h"
#include "kit/effects/ConnectingDots.h"
#include "kit/widgets/panels/Cards.h"

// Tells players on a slow line that their tap counts.
class TeamWaitSign : public Component
{
public:
    void OnCreate() override
    {
        _card = AddCard(GetNode(), Place::Fill()).GetNode();
        _card->AddNode("Dots", Place::Center({200, 72})).Add<ConnectingDots>();
    }

    void OnUpdate(float seconds) override
    {
        constexpr float patience = 0.4f;
        _seconds = _teams->IsWaiting() ? _seconds + seconds : 0;
        _card->SetActive(_seconds > patience);
    }

private:
    Service<FirestoreTeamsController> _teams;
    Ref<Node> _card;
    float _seconds = 0;
};
