-- Players of older versions find everything where they left it, right after the update and after each start.
local function open()
    runUntil(function() return not visible "Splash" end, 4)
end

local function update(version, saves, look)
    saves._ApplicationVersion = version
    saves._ApplicationOpensCount = 3
    start{date = "2026-04-10T12:00:00", saved = saves}
    open()
    look()
    check(reported "migrate_version" == 1)
    check(saved "_ApplicationVersion" == 52500000)
    restart()
    open()
    look()
    check(reported "migrate_version" == 0)
end

local function isLevel(number)
    return function() check(text "LevelTitle" == "Level " .. number, text "LevelTitle") end
end

update(24000000, {_UnlockedPackIden = 1, _UnlockedLevelIden1 = 4, _BoardStateen1 = "cat\ncat;0;dog;2"}, isLevel(15))
update(40500000, {_UnlockedPackIden = 1, _UnlockedLevelIden1 = 4, _DelayRateAppProperty = "638000000000000000"},
    isLevel(15))
update(50100000, {_l_TotalLevelId_en = 24, _MonthCollectionProgress = 40}, isLevel(25))
update(50900000, {_l_TotalLevelId_ru = 57, _LocaleName = "ru"}, function()
    check(text "LevelTitle" == "Уровень 58", text "LevelTitle")
end)

-- Damaged values are lost, everything else stays.
start{saved = {
    _ApplicationVersion = 52500000,
    _ApplicationOpensCount = 3,
    _CoinsAmount = "VGVzc2FDb3ZlMSN4",
    _NavBarNotification_Main = "{",
    _LastSessionDate = "yesterday",
    _l_TotalLevelId_en = "VGVzc2FDb3ZlMSMyNA==",
}}
open()
check(text "LevelTitle" == "Level 25", text "LevelTitle")
check(coins() == 0)
local logged = exceptions()
check(#logged == 3, table.concat(logged, "\n"))

-- Real saves of the version that only had levels. Everything that is new to them appears one thing at a time.
require "way/sights"
local folder = debug.getinfo(1, "S").source:match "^@(.*/)" or ""
for number, left in pairs{[1] = "cat", [30] = "top into point", [500] = "fan fly ill ally fail fall fill nail finally"} do
    start{}
    kill()
    local save = assert(io.open(folder .. "saves/level-" .. number .. ".dat", "rb")):read "a"
    io.open(dataFolder() .. "/player.dat", "wb"):write(save):close()
    restart()
    open()
    check(coins() == 350)
    dismiss()
    play()
    check(level() == number and table.concat(words(), " ") == left)
    -- The first level explains all helpers that are unlocked there.
    dismiss()
    sights = {}
    mostHands()
    for _ = 1, 6 do passCalmly() end
    -- The first quest may be completed at the same moment, so two tips are allowed.
    checkOneAtATime(2)
    for _, helper in ipairs(number > 1 and {"SeaHorse", "Crab", "Jellyfish"} or {}) do
        check(saved("_IsGameElementTutorialShown_" .. helper .. "_en") == 1, helper)
    end
end
