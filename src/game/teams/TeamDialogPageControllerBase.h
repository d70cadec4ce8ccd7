#pragma once

#include "engine/nodes/Component.h"

class AppAnalytics;
class Button;
class DialogsManager;
class FirestoreTeamsController;
class ScrollView;
class TeamNotices;
class UIElementsPool;

// Header and tabs end here.
constexpr float TeamPageTop = 336;
// The same for all rows, also on tablets.
constexpr float TeamRowWidth = 1000;

// A column as wide as a phone. Top and bottom are distances from the edges of the screen.
Place TeamColumn(float top, float bottom);
ScrollView& AddTeamList(Node& page, float top, float bottom, float spacing = 16);
// At the right end of the header.
Button& AddTeamHeaderButton(Node& page, std::string name, std::string picture);

// Something on a page that shows the team or its rules.
class TeamDialogPageViewBase : public Component
{
public:
    void Setup(FirestoreTeamsController& teams)
    {
        _teams = &teams;
        UpdateView();
    }
    virtual void UpdateView() = 0;

protected:
    FirestoreTeamsController* _teams = nullptr;
};

// A page of the teams' screen. It is set up when it is first shown. When the team changes, it is updated a few times a
// second at most.
class TeamDialogPageControllerBase : public Component
{
public:
    // While true, the page does not show changes of the team.
    bool LockUpdate = false;

    bool IsSetUp() const { return _isSetuped; }
    void SetPageActive(bool isActive);
    virtual void SetupPage();
    virtual void ResetPage();
    void OnUpdate(float seconds) override { UpdateVirtual(seconds); }

protected:
    template <class T>
    static T& AddPage(Node& parent, std::string name)
    {
        Node& node = parent.AddNode(std::move(name));
        node.SetActive(false);
        return node.Add<T>();
    }

    virtual void UpdatePage();
    virtual void OnTeamDocumentChangedEvent() { _isChanged = true; }
    virtual void UpdateVirtual(float seconds);
    void OnTutorialButtonClick();
    void AddTutorialButton();

    Service<FirestoreTeamsController> _teams;
    Service<DialogsManager> _dialogs;
    Service<UIElementsPool> _pool;
    Service<TeamNotices> _notices;
    Service<AppAnalytics> _analytics;
    // Null if the page has no such part.
    Ref<TeamDialogPageViewBase> _view;

private:
    static constexpr float UpdateInterval = 0.3f;

    bool _isSetuped = false;
    bool _isChanged = false;
    float _timer = 0;
};
