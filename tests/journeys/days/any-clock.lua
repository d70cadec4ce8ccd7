-- A player whose clock is often wrong and who often flies. The game was closed, in the background or open meanwhile.
-- Each daily gift comes once a day, and no countdown is longer than its wait. A long run plays whole years.
require "way/days"

local Hour, Day = 3600, 86400
local zones = {"Europe/Berlin", "America/Los_Angeles", "Asia/Tokyo", "Pacific/Kiritimati", "Pacific/Pago_Pago",
    "Australia/Lord_Howe", "Africa/Cairo", "America/Santiago", "Atlantic/Azores", "UTC"}
local errors = {Hour, -Hour, 20 * Hour, -20 * Hour, Day, -Day, 30 * Day, -30 * Day, 365 * Day, -365 * Day,
    70 * 365 * Day, -56 * 365 * Day}
local longestHours = {TradeButton = 60, MarathonButton = 84, ContestButton = 54, RoadButton = 48, Activities = 20,
    RouletteDialogController = 20, DailyQuests = 25, WeeklyChest = 169, ["NavBar/Ruvuvovod"] = 25}
local diary

local function pick(list) return list[math.random(#list)] end
local function dateOf(time, form) return os.date(form or "!%Y-%m-%dT%H:%M:%S", time) end
local function demand(isTrue, complaint)
    check(isTrue, complaint .. "\n" .. table.concat(diary, "\n", math.max(1, #diary - 9)))
end

local function checkCountdowns()
    for name, hours in pairs(longestHours) do
        local left = countdown(name) or 0
        demand(left >= 0 and left <= hours * Hour, name .. " counts " .. left .. " seconds")
    end
end

-- Takes everything that is free. Returns how many gifts there were in the shop.
local function takeGifts()
    toCove()
    checkCountdowns()
    take "RoadButton"
    take "Step1"
    dismiss()
    take "QuestsButton"
    checkCountdowns()
    dismiss()
    take "ShopButton"
    checkCountdowns()
    local gifts = 0
    for _, gift in ipairs{"gift_bottle", "gift_shell", "gift_chest"} do
        if take(gift .. "/BuyButton") then
            tapSoon "RewardScreen/CollectButton"
            run(4)
            gifts = gifts + 1
        end
    end
    take "activity_free/BuyButton"
    dismiss()
    play()
    dismiss()
    if take "RouletteButton" then
        take "SpinButton"
        runUntil(function() return visible "HelmWheel" and visible "Buttons" end, 20)
        checkCountdowns()
    end
    dismiss()
    toCove()
    return gifts
end

local absences = {
    closed = function(change)
        frame()
        kill()
        change()
        restart()
        awaitMenu()
    end,
    aside = function(change)
        pause()
        change()
        resume()
    end,
    -- The machine sleeps while the game is open.
    open = function(change)
        change()
        run(1)
    end,
}

local function playDays(days, seed)
    math.randomseed(seed)
    diary = {}
    local time = os.time{year = 2026, month = 3, day = 1, hour = 12}
    local last, lastTrouble, error, seen, logins, gifts = time + days * Day, time, 0, 0, {}, {}
    comeBack(40, {date = dateOf(time), saved = {_IsQuestsUnlocked = 1, _QuestsDialogTutorialShown = 1}})
    while time < last do
        local flies, wasWrong = math.random(8) == 1, error ~= 0
        -- Never close to midnight, neither local time nor UTC.
        local hour = pick{1, 5, 8, 12, 17, 21} * Hour
        time = math.max(time + Hour, time - time % Day + pick{0, 1, 1, 1, 1, 2, 3, 40} * Day + hour)
        error = math.random(3) == 1 and pick(errors) or 0
        if flies or wasWrong or error ~= 0 then lastTrouble = time end
        local absence = pick{"closed", "aside", "open"}
        absences[absence](function()
            clock(dateOf(time))
            deviceClock(error)
            if flies then zone(pick(zones)) end
            if absence == "closed" then seen = 0 end
        end)

        local shopGifts = takeGifts()
        local calendar = #reports "calendar_reward_collected" - seen
        seen = seen + calendar
        diary[#diary + 1] = ("%s, %s, %d hours ahead, %s: %d and %d gifts"):format(
            dateOf(time), absence, error // Hour, dateOf(time + error, "%c %Z"), calendar, shopGifts)
        local today, utcToday = dateOf(time + error, "%x"), dateOf(time + error, "!%x")
        logins[today], gifts[utcToday] = (logins[today] or 0) + calendar, (gifts[utcToday] or 0) + shopGifts
        demand(error ~= 0 or saved "_CalendarRewardIsCollectToday" == 1, "today's gift waits")
        demand(time < lastTrouble + 2 * Day or logins[today] == 1 and gifts[utcToday] == 1, "not one gift of each kind")
    end
end

-- This first seed meets many of the cases within days.
for seed = 11, long() and 22 or 11 do playDays(long() and 365 or 15, seed) end
