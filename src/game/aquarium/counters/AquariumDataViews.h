#pragma once

#include "engine/nodes/Component.h"

class AquariumPlayerSettings;
class Label;
class GameElements;
struct Place;

// Shows something of the saved aquariums, and keeps up with it.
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
    static AquariumShopNotificationView& Build(Node& parent);

protected:
    void UpdateView() override;

private:
    Service<const GameElements> _elements;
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
