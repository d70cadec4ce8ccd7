-- After the sixth level the player goes back to the cove and looks around: each tab says when it will open.
require "way/player"

for _, screen in ipairs(screens) do
    beginOn(screen)
    reach(7)
    tap "BackButton"
    dismiss()
    runUntil(function() return pcall(tap, "NavBar/Main") end, 2)
    run(1)
    check(text("LevelTitle"):find "7", text "LevelTitle")
    look "cove"
    for number, type in ipairs{"Aquariums", "Ruvuvovod"} do
        tab(type)
        run(1)
        if type == "Aquariums" then
            check(visible "DecorateButton" and not visible "LockedPane")
        else
            check(text "LockedPane" == text("NavBar/" .. type), text "LockedPane")
            check(reported "frame_activate_locked" == 1)
        end
        look(type)
        tap(type .. "Screen/BackButton")
        run(1)
        check(visible "PlayButton")
        check(reported "main_screen_back_click" == number)
    end
    check(visible "NavBar/Dive")
    tap "PlayButton"
    run(1)
    check(level() == 7)
end
