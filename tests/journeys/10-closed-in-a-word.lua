-- The player closes the game in the middle of a word, or the system ends it: everything is as it was.
require "way/player"

local function everything()
    return "level " .. level() .. ", " .. table.concat(words(), " ") .. ", " .. coins() .. " coins"
end

for _, how in ipairs{"closed", "killed"} do
    beginOn(screens[1])
    reach(7)
    tap "BackButton"
    dismiss()
    tap "SettingsButton"
    run(1)
    tap "Dialog.Settings.Music/Switch"
    back()
    run(1)
    tap "PlayButton"
    run(1)
    swipe(words()[1])
    hold(words()[1])
    local before = everything()
    look("before", how)

    if how == "killed" then kill() end
    restart()
    run(4)
    check(text "LevelTitle" == "Level 7", text "LevelTitle")
    look("cove", how)
    tap "PlayButton"
    run(1)
    check(everything() == before, everything() .. " instead of " .. before)
    check(not heard "MainThemeMusic")
    look("after", how)
    solve()
end
