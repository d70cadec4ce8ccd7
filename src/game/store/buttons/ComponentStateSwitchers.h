#pragma once

#include "engine/nodes/Component.h"

// Shows something one way for an offer that costs money, and another way for one that costs videos.
class IPurchasingComponentStateSwitcher
{
public:
    virtual ~IPurchasingComponentStateSwitcher() = default;

    virtual void SwitchMode(bool isRewarded) = 0;
};

// Switches between two panes, one for each way to pay. Either may be missing.
class SimpleComponentStateSwitcher : public IPurchasingComponentStateSwitcher
{
public:
    SimpleComponentStateSwitcher() = default;
    SimpleComponentStateSwitcher(Ref<Node> inAppPane, Ref<Node> rewardedPane)
        : _inAppPane(std::move(inAppPane)),
          _rewardedPane(std::move(rewardedPane))
    {
    }

    void SwitchMode(bool isRewarded) override
    {
        if (_inAppPane)
            _inAppPane->SetActive(!isRewarded);
        if (_rewardedPane)
            _rewardedPane->SetActive(isRewarded);
    }

private:
    Ref<Node> _inAppPane;
    Ref<Node> _rewardedPane;
};

// The same for any number of nodes.
class PurchasingGroupComponentStateSwitcher : public Component, public IPurchasingComponentStateSwitcher
{
public:
    PurchasingGroupComponentStateSwitcher(std::vector<Ref<Node>> inAppObjects, std::vector<Ref<Node>> rewardedObjects)
        : _inAppObjects(std::move(inAppObjects)),
          _rewardedObjects(std::move(rewardedObjects))
    {
    }

    void SwitchMode(bool isRewarded) override
    {
        for (const Ref<Node>& node : _inAppObjects)
            node->SetActive(!isRewarded);
        for (const Ref<Node>& node : _rewardedObjects)
            node->SetActive(isRewarded);
    }

private:
    const std::vector<Ref<Node>> _inAppObjects;
    const std::vector<Ref<Node>> _rewardedObjects;
};
