-- A player of daily levels.
require "way/hints"

-- Opens the calendar, or stays there.
function toCalendar()
    dismiss()
    tapSoon "NavBar/Ruvuvovod"
    run(0.6)
end

-- Taps the button below the calendar and waits for the board.
function startDay(button)
    tapSoon(button or "DayFree")
    runUntil(function() return mode() == "daily" end)
    dismiss()
end

-- Finishes the level, words with a fish first.
function catchAll()
    while mode() == "daily" do
        swipe(fish()[1] or words()[1])
        run(1.6)
    end
end

-- Finishes the level, words without a fish first, which brings few stars.
function missFish()
    while mode() == "daily" do
        local carriers, choice = " " .. table.concat(fish(), " ") .. " ", words()[1]
        for _, word in ipairs(words()) do
            if not carriers:find(" " .. word .. " ", 1, true) then choice = word end
        end
        swipe(choice)
        run(1)
    end
end

function leaveFinalScreen()
    runUntil(function()
        if not visible "DailyFinalScreen/ContinueButton" then return false end
        if pcall(tap, "DailyFinalScreen/ContinueButton") then return true end
        dismiss()
    end, 30)
    runUntil(function() return screen() == "menu" end)
end

-- Plays today's level, up to the calendar that shows its stars. Returns the coins and the three helpers that the
-- calendar has given, as one text.
function playToday()
    toCalendar()
    startDay()
    catchAll()
    runUntil(function() return visible "DailyFinalScreen/ContinueButton" end, 30)
    local function goods() return {coins(), items "Hint1", items "Hint2", items "Hint3"} end
    local before = goods()
    leaveFinalScreen()
    dismiss()
    local gained = goods()
    for i in ipairs(gained) do gained[i] = gained[i] - before[i] end
    return table.concat(gained, " ")
end

-- A saved month with this number of stars for each day.
function savedMonth(starsByDay)
    local days = {}
    for day, count in pairs(starsByDay) do
        days[#days + 1] = ('"%d":{"Stars":%d,"IsAvailable":false}'):format(day, count)
    end
    return '{"DailyLevelsStatus":{' .. table.concat(days, ",") .. "}}"
end

-- Plays these days of a month such as "2026-03", in turn after a restart and after a pause. After each level it calls
-- the visitor with the day and what the level has brought.
function playDays(month, first, last, visitor)
    for day = first, last do
        local date = ("%s-%02d"):format(month, day)
        if day % 2 == 0 then kill() else pause() end
        clock(date .. "T10:00:00")
        if day % 2 == 0 then restart() else resume() end
        awaitMenu()
        dismiss()
        -- The calendar shows a new day only when it is opened again.
        tapSoon "NavBar/Main"
        run(0.5)
        local gained = playToday()
        check(stars(date) == 3, date .. " has " .. tostring(stars(date)) .. " stars")
        if visitor then visitor(day, gained) end
    end
end

-- Closes the dialogs that open at the start until this one appears. Returns false if it does not.
function awaitDialog(name)
    for _ = 1, 12 do
        run(1)
        if visible(name) then return true end
        if not pcall(tap, "CollectButton") then pcall(tap, "Close") end
    end
    return false
end
