#pragma once

#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"

// The places for buttons at the sides of the main menu, from top to bottom. Event and everything after it is on the
// right. Buttons with the same place keep the order in which they were added.
enum class MenuPlace
{
    Quests,
    MoneyBox,
    Road,
    Calendar,
    Event,
    Team,
    Leaderboard,
};

// The round button of a feature, and the note on its lower edge. Hide the button's node to hide both.
struct MenuButton
{
    Button& RoundButton;
    Chip& Note;
};

// The buttons at both sides of the main menu. Hidden buttons leave no gap. This is a service of the main scene:
//
//     const MenuButton road = scene.Get<MenuColumns>().AddMenuButton(MenuPlace::Road, "icons/road", "MainMenu.Road");
class MenuColumns : public Component
{
public:
    static MenuColumns& Build(Node& parent);

    MenuButton AddMenuButton(MenuPlace place, std::string icon, Phrase note);

private:
    struct Column
    {
        Ref<Node> Buttons;
        std::vector<MenuPlace> Places;
    };

    Column _left;
    Column _right;
};
