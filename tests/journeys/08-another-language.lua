-- A new language takes effect at once, everywhere. Level and coins stay, even after the next start.
require "way/player"

beginOn(screens[1])
reach(2)
back()
run(1)
check(text "LevelTitle" == "Level 2")
tap "SettingsButton"
run(1)
tap "Dialog.Settings.Language"
run(1)
look "languages"
tap "en"
run(1)
check(visible "SelectLanguageDialogControllerV2", "a tap on the current language has closed the dialog")
back()
run(1)
back()
run(1)

local function cove() return text "LevelTitle" .. ", " .. text "NavBar/Main" end
local coves = {de = "Level 1, Bucht", ru = "Уровень 1, Бухта", pt = "Nível 1, Enseada", en = "Level 2, Cove"}
for _, code in ipairs{"de", "ru", "pt", "en"} do
    tap "SettingsButton"
    run(1)
    tap "Dialog.Settings.Language"
    run(1)
    tap(code)
    run(1)
    look("settings", code)
    back()
    run(1)
    check(cove() == coves[code], cove())
    look("cove", code)
    restart()
    run(4)
    check(cove() == coves[code], "after the start: " .. cove())
    check(coins() == 350)
end
