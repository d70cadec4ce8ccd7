-- The developers' panel: the way in, and every view with its feature.
require "way/developer"

local Pages = {"Player", "Rewards", "Shop", "Play", "Events", "Quests", "Tournament", "Ads", "Reports", "Reminders",
    "System", "Configs", "Auto-play"}

local function tapVersion()
    dismiss()
    tap "SettingsButton"
    run(0.6)
    tap "Version"
    run(0.6)
end

local function walkPages(name)
    for _, page in ipairs(Pages) do
        choose("Pages", page)
        run(0.1)
        if long() then picture(name .. "-" .. page .. ".png") end
        check(#faults() == 0, page .. ": " .. table.concat(faults(), " | "))
    end
end

-- Players cannot open the panel unless the cloud allows it.
comeBack(3)
tapVersion()
check(not visible(Panel))
remote("cheat_panel", "true")
run(2)
tap "Version"
run(0.6)
check(visible(Panel))

-- A developer is a new player and has no network.
start{developer = true, online = false, size = "1536x2048"}
runUntil(function() return visible "Wheel" end)
dismiss()
back()
awaitMenu()
tapVersion()
walkPages "tablet"
closePanel()
tap "Version"
run(0.6)
check(visible "AutoCompleteCheatView", "the panel has not reopened on the same page")

comeBack(200)
openPanel()
walkPages "phone"

-- Player
openPanel "Player"
apply("Level", "40")
check(visible(Panel) and saved "_l_TotalLevelId_en" == protected(40))
apply("Money", " +250 ")
apply("Money", "0")
apply("Shells", "77")
apply("Energy", "7")
check(coins() == 250 and saved "_ShellsCounten" == protected(77) and energy() == 7)
apply("MainWord", " Apple ")
apply("BonusWord", "b4")
check(text "MainWord/Field" == "" and text "BonusWord/Field" == "b4")
apply("Wins", "2")
apply("DictionaryCheatsView/Progress", "3")
check(saved "_CountOfBonusWordsWinsen" == 2 and saved "_CurrentBonusWordsProgreessen" == 3)
apply("Month", "12")
apply("Total", "345")
check(saved "_ProgressRatingMonthScore" == 12 and saved "_ProgressRatingScore" == 345)
choose("Segment", "Fast")

-- Rewards
openPanel "Rewards"
apply("Day", "5")
apply("Day", "8")
check(saved "_CalendarRewardDayProgress" == 5)
apply("Month", "4")
apply "CalendarRewardCheatsView/Reset"
check(saved "_CalendarRewardDayProgress" == 1)
apply "WelcomeGiftChestView/Reset"
check(saved "_IsWelcomeGiftCollected" == 0)
check(text "Progress/Value":find "^Пусто 0/")
apply "OpenNext"
check(text "Progress/Value":find " 1/")
apply "ClosePrevious"
apply "ClosePrevious"
apply "OpenAll"
check(text "Progress/Value":find "^Все открыто")
apply "CloseAll"
choose("Aquarium", "PirateBay")
apply "Open"
choose("Target", "2")
apply "SetTarget"
check(saved "_AquariumLastActive" == "PirateBay" and saved "_AquariumCurrentTargetId" == protected(2))

-- Shop
openPanel "Shop"
tap "Starts/Switch"
for _, row in ipairs{"StarterPack", "ProfitPack", "Fail", "Activities", "Reset"} do apply(row) end
apply("Minutes", "3")
check(saved "_TodayStartSessionCount" == 0)

-- Play
openPanel "Play"
fill("Day/Field", "2026-02-10")
apply("DayStars", "2")
apply("DayStars", "4")
fill("Day/Field", "2026-13-10")
apply("DayStars", "1")
check(stars "2026-02-10" == 2)
fill("Month/Field", "2025-11")
apply("MonthStars", "40")
check(stars "2025-11-13" == 3 and stars "2025-11-14" == 1 and (stars "2025-11-15" or 0) == 0)
apply "DailyLevelCheatsView/Reset"
apply("Count", "3")
check(#finds() == 3)
apply "MonthCollectionCheatsView/Reset"
check(#finds() == 0)
apply("Level", "12")
check(diveLevel() == 12)
apply "DepthSecretsCheatView/Reset"
choose("Animation", "Bubble")
local radius = text "InputRadius/Field"
fill("InputRadius/Field", "12")
choose("Pattern", "5")
choose("Pattern", "3")
check(text "InputRadius/Field" == "12")
apply "CombineCharacterCheatView/Reset"
check(text "InputRadius/Field" == radius)
apply "ResetAll"
tap "Debug/Switch"
tap "OldSystem/Switch"

-- Ads and reports
openPanel "Ads"
for _, row in ipairs{"TestScreen", "Dashboard"} do
    apply(row)
    runUntil(covered)
    run(0.2)
    tap "CloseButton"
    run(0.5)
end
for _, format in ipairs{"Reward", "Inter", "Banner"} do tap(format .. "/Switch") end
apply "Update"
check(text "Data/Field":find "fbase_id=")
apply("Revenue", "12,5")
apply("Revenue", "x")
check(text "Revenue/Field" == "12.5")
openPanel "Reports"
apply("Source", "friend")
apply("InstallId", "abc-1")
save("_UsedDeepLinkGuids", "a;b")
apply "Reset"
apply "Id"
check(saved "_MediaSource" == "friend" and saved "_UniqueInstallId" == "ABC-1" and saved "_UsedDeepLinkGuids" == "")
check(clipboard() == userId())

-- Reminders
openPanel "Reminders"
tap "Log/Switch"
choose("Interval", "Day_3_0")
apply "Update"
apply "UpdateAll"
run(10)
choose("Id", "gift_chest")
apply("Minutes", "2")
run(1.5)
check(reminders()[1].id == "gift_chest" and reminders()[1].slot == "None")

-- System and documents
openPanel "System"
for _, row in ipairs{"FrameRate", "PlayerSync", "EngineLog", "EngineLog", "AnalyticsLog"} do tap(row .. "/Switch") end
check(text "Console/Apply" == "Show console" and not visible "SimpleConsole")
apply "Console"
run(1)
check(text "Console/Apply" == "Hide console" and text "FrameRateCounter" == "60 fps")
check(saved "_IsSyncPlayerSetting" == 0 and saved "_AnalyticsLogAnalytics" == 1)
openPanel "Reports"
apply "Log"
run(0.1)
openPanel "System"
apply "Console"
check(text "Hang/Field" == "5")
for _, seconds in ipairs{"0.05", "121", "nan", "0,5"} do apply("Hang", seconds) end
apply "Crash"
apply "Kill"
openPanel "Configs"
apply "quests"
run(0.6)
check(text "CheatConfigsDialogController/Name" == "quests" and text "FontSize" == "32")
tap "Slider"
check(text "FontSize" == "38")
back()
run(0.6)

-- Whatever is typed into a field, the game goes on and can be started again.
local Fields = {
    Player = {"Level", "Money", "Shells", "Energy", "MainWord", "BonusWord", "Wins", "Progress", "Month", "Total"},
    Rewards = {"Tier", "Coins", "Minutes", "Day", "Month", "Deviation"},
    Shop = {"Minutes"},
    Play = {"DayStars", "MonthStars", "Count", "Level"},
    Reminders = {"Minutes"},
    Ads = {"Revenue"},
    Reports = {"Source", "InstallId"},
}
for _, page in ipairs(Pages) do
    openPanel(page)
    for _, row in ipairs(Fields[page] or {}) do
        for _, value in ipairs(BadInputs) do apply(row, value) end
    end
end
restart()
awaitMenu()
dismiss()
check(#crashes() == 3)
check(coins() >= 250 and energy() >= 7 and diveLevel() == 12)
openPanel "Player"
check(text "Segment/Dropdown" == "Fast")
closePanel()
play()
check(level() == 41)
autoplay(1)
dismiss()
