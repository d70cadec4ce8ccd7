-- How the player gets to the main menu, leaves it for a level and changes tabs, and which sounds are heard.
local function begin()
    runUntil(function() return not visible "Splash" end, 3)
    run(1)
end

-- A new player begins with the first level, everybody else on the main menu.
start{server = true}
begin()
check(screen() == "level")
check(coins() == 350)
check(saved "_ApplicationOpensCount" == 1)
restart()
begin()
check(screen() == "menu")
check(coins() == 350)
check(saved "_ApplicationOpensCount" == 2)
picture "menu.png"

-- Taps are ignored while the screens change, and the music continues.
tap "PlayButton"
run(0.1)
back()
for _ = 1, 60 do
    frame()
    check(heard "MainThemeMusic")
end
check(screen() == "level")
back()
run(1)
check(screen() == "menu")
check(heard "MainThemeMusic")

-- With everything switched on there are five tabs from the first moment on.
local mechanics = {}
for _, name in ipairs{"CustomEvent", "Crossword", "Leaderboard", "Teams", "DailyBonus", "Roulette", "CalendarOld",
    "CalendarNew", "RewardRoad", "RewardedHintTutorial", "RvCellHint", "KnowledgeEvent", "ActivitiesBlock", "ShopGift",
    "Tournament"} do
    mechanics[name] = true
end
remote("soft_launch_config", {version = "9.0.0", config = {mechanics = mechanics}})
restart()
runUntil(function() return visible "PlayButton" and not visible "Splash" end, 3)
for _, type in ipairs{"Tournament", "Dive", "Main"} do
    tab(type)
    run(0.5)
end
check(visible "PlayButton")
picture "five-tabs.png"

-- The dive has its own music. After silence, the music fits the place where the player is.
local function music(name)
    for _, other in ipairs{"MainThemeMusic", "DepthSecretsAmbient"} do
        check(heard(other) == (other == name), other .. " instead of " .. (name or "silence"))
    end
end
music "MainThemeMusic"
tab "Dive"
run(1)
music "DepthSecretsAmbient"
pause()
music()
resume()
music "DepthSecretsAmbient"
for _, hasSounds in ipairs{true, false} do
    open "SettingsDialogController"
    check(heard "DialogSettings" == hasSounds)
    run(1)
    tap "Dialog.Settings.Music/Switch"
    music()
    tap "Dialog.Settings.Music/Switch"
    music "DepthSecretsAmbient"
    tap "Dialog.Settings.Sound/Switch"
    back()
    run(1)
end
tab "Main"
run(1)
music "MainThemeMusic"
