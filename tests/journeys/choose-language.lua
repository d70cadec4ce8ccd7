-- A new language is there at once, everywhere; level and coins stay, also after the next start.
start{size = "1080x1920"}
run(8)
solve()
run(6)
back()
run(2)
check(text "LevelTitle" == "Level 2")

local function cove() return text "LevelTitle" .. ", " .. text "NavBar/Main" end
local coves = {de = "Level 1, Bucht", ru = "Уровень 1, Бухта", pt = "Nível 1, Enseada", en = "Level 2, Cove"}
for _, code in ipairs{"de", "ru", "pt", "en"} do
    tap "SettingsButton"
    run(1)
    tap "Dialog.Settings.Language"
    run(1)
    tap(code)
    run(1)
    back()
    run(1)
    check(cove() == coves[code], cove())
    restart()
    run(4)
    check(cove() == coves[code], "after the start: " .. cove())
    check(coins() == 350)
end
