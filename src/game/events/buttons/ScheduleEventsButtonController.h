#pragma once

#include "engine/controls/Button.h"
#include "game/events/buttons/EventScheduleButton.h"
#include "game/events/machine/EventMachineEvent.h"
#include "game/screens/MenuColumns.h"

class EventMachineController;
class EventMachineSpoilersProvider;
class EventMechanicsConfigSet;
class GlobalEventManager;
class SoftLaunchController;

// The buttons of the timed events on one screen. Each is shown open, as a teaser or not at all. The three subclasses
// below are services of the main scene, and the room of each event adds its buttons to them:
//
//     scene.Get<MenuEventButtons>()
//         .AddEventButton<MarathonMainScreenButtonView>(EventMechanicType::KnowledgeEvent, "MarathonButton", icon)
//         .ShowTimeOnChip();
class ScheduleEventsButtonController : public Component
{
public:
    ScheduleEventsButtonController(DialogPlacementType placement, bool showLockedEvents)
        : _placement(placement),
          _showLockedEvents(showLockedEvents)
    {
    }

    void Construct(SoftLaunchController& gates, GlobalEventManager& events);

    template <class View, class... Arguments>
    View& AddEventButton(EventMechanicType type, std::string name, std::string icon, Arguments&&... arguments)
    {
        const MenuButton parts = AddParts(std::move(icon));
        Node& node = parts.RoundButton.GetNode();
        node.SetName(std::move(name));
        node.SetActive(false);
        View& view = node.Add<View>(std::forward<Arguments>(arguments)...);
        view.LayOut(parts.RoundButton, parts.Note, type, _placement);
        _buttons.push_back(&view);
        return view;
    }

    // The first button of that class, or null.
    template <class View>
    View* FindButton() const
    {
        for (const auto& button : _buttons)
            if (auto* view = dynamic_cast<View*>(button.Get()))
                return view;
        return nullptr;
    }

    void OnSetup();
    void OnReset();
    void UpdateButtons();
    // Whether the running event has something to show after a completed level.
    bool HasFinalScreenAction() const;
    Task<> DoFinalScreenAction();

protected:
    virtual MenuButton AddParts(std::string icon) = 0;

private:
    bool IsEventUnlocked(const BaseEventScheduleButtonView& button) const;
    void OnEventChanged(const EventMachineEvent& event);

    DialogPlacementType _placement;
    bool _showLockedEvents;
    Service<EventMachineController> _eventMachineController;
    Service<const EventMachineSpoilersProvider> _eventMachineSpoilersProvider;
    Service<const EventMechanicsConfigSet> _configSet;
    std::vector<Ref<BaseEventScheduleButtonView>> _buttons;
    // The button that was last shown open.
    Ref<BaseEventScheduleButtonView> _activeButtonView;
    bool _isSetUp = false;
};

// The buttons in the right column of the main menu, the only screen that teases locked events.
class MenuEventButtons : public ScheduleEventsButtonController
{
public:
    static MenuEventButtons& AddTo(MenuColumns& columns) { return columns.GetNode().Add<MenuEventButtons>(); }
    MenuEventButtons() : ScheduleEventsButtonController(DialogPlacementType::MainScreen, true) {}

private:
    MenuButton AddParts(std::string icon) override;
};

// The buttons in a level, at the right end of the strip of chosen letters and drawn below it. To hide all of them,
// deactivate the node.
class LevelEventButtons : public ScheduleEventsButtonController
{
public:
    static LevelEventButtons& Build(Node& strip);
    LevelEventButtons() : ScheduleEventsButtonController(DialogPlacementType::GameScreen, false) {}

private:
    MenuButton AddParts(std::string icon) override;
};

// The buttons on the final screen of a main level, in the same place as on the main menu. Their node has a
// ScheduleEventsButtonAnimator.
class FinalEventButtons : public ScheduleEventsButtonController
{
public:
    static FinalEventButtons& Build(Node& parent);
    FinalEventButtons() : ScheduleEventsButtonController(DialogPlacementType::FinalScreen, false) {}

private:
    MenuButton AddParts(std::string icon) override;
};
