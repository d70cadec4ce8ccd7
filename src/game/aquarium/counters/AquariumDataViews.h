#pragma once

#include "engine/nodes/Component.h"

class AquariumPlayerSettings;
class Label;
class PlayerSettings;
struct Place;

// Shows something of the saved aquariums, and keeps up with it.
class AquariumDataView : public Component
{
public:
    void Construct(AquariumPlayerSettings& settings);

    void OnEnable() override { UpdateView(); }

protected:
    virtual void UpdateView() = 0;
    const AquariumPlayerSettings& Settings() const { return *_settings; }

private:
    const AquariumPlayerSettings* _settings = nullptr;
};

// The shells on the screen of the aquarium and in its shop.
class AquariumShellsCountView : public AquariumDataView
{
public:
    static AquariumShellsCountView& Build(Node& parent, const Place& place);

protected:
    void UpdateView() override;
};

// A badge on a node: how many of the offers the shells can pay for.
class AquariumShopNotificationView : public AquariumDataView
{
public:
    using Super = AquariumDataView;

    static AquariumShopNotificationView& Build(Node& parent);
    void Construct(PlayerSettings& player) { _player = &player; }

protected:
    void UpdateView() override;

private:
    PlayerSettings* _player = nullptr;
    Ref<Label> _availableItemCount;
};

// Shows a hint for as long as its rule holds.
class BaseAquariumTutorial : public AquariumDataView
{
public:
    explicit BaseAquariumTutorial(Node& tutorialView) : _tutorialView(tutorialView) {}

    virtual bool IsTutorialVisible() const = 0;

protected:
    void UpdateView() override { _tutorialView->SetActive(IsTutorialVisible()); }

private:
    Ref<Node> _tutorialView;
};

// Points at the shop until something was bought, whenever the shells are enough.
class FirstBuyAquariumTutorial : public BaseAquariumTutorial
{
public:
    using BaseAquariumTutorial::BaseAquariumTutorial;
    bool IsTutorialVisible() const override;
};

// For a screen that wants to tell that the aquarium is open.
class FirstUnlockAquariumTutorial : public BaseAquariumTutorial
{
public:
    using BaseAquariumTutorial::BaseAquariumTutorial;
    bool IsTutorialVisible() const override;
};

// For a screen that wants to lead to the aquarium before its first visit.
class FirstShowAquariumTutorial : public BaseAquariumTutorial
{
public:
    using BaseAquariumTutorial::BaseAquariumTutorial;
    bool IsTutorialVisible() const override;
};
