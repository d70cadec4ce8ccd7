#pragma once

#include "engine/nodes/Component.h"

class AquariumPlayerSettings;
class Label;
class GameElements;
struct Place;

// Shows part of the saved aquarium data, and updates whenever it changes.
class AquariumDataView : public Component
{
public:
    void Construct();

    void OnEnable() override { UpdateView(); }

protected:
    virtual void UpdateView() = 0;
    const AquariumPlayerSettings& Settings() const { return *_settings; }

private:
    Service<AquariumPlayerSettings> _settings;
};

// Shows the player's shells on the aquarium's screen and in its shop.
class AquariumShellsCountView : public AquariumDataView
{
public:
    static AquariumShellsCountView& Build(Node& parent, const Place& place);

protected:
    void UpdateView() override;
};

// A badge with the number of shop offers that the player can afford.
class AquariumShopNotificationView : public AquariumDataView
{
public:
    static AquariumShopNotificationView& Build(Node& parent);

protected:
    void UpdateView() override;

private:
    Service<const GameElements> _elements;
    Ref<Label> _availableItemCount;
};

// Shows a hint while IsTutorialVisible is true.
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

// Points at the shop until the first purchase, while the player can afford something.
class FirstBuyAquariumTutorial : public BaseAquariumTutorial
{
public:
    using BaseAquariumTutorial::BaseAquariumTutorial;
    bool IsTutorialVisible() const override;
};

// For a screen that tells the player that the aquarium is open. There is none yet.
class FirstUnlockAquariumTutorial : public BaseAquariumTutorial
{
public:
    using BaseAquariumTutorial::BaseAquariumTutorial;
    bool IsTutorialVisible() const override;
};

// For a screen that leads the player to the aquarium until the first visit. There is none yet.
class FirstShowAquariumTutorial : public BaseAquariumTutorial
{
public:
    using BaseAquariumTutorial::BaseAquariumTutorial;
    bool IsTutorialVisible() const override;
};
