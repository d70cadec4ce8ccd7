-- A player who joins every event. The journey notes what opens by itself.
require "way/veteran"

-- One entry for each dismiss that has closed something: {level, place, names in order, tips, longestRow of dialogs}.
sights = {}
local leave, lastLevel = dismiss, 1

-- What the player opens, and parts of other dialogs.
local isNoSight = {StoreDialogController = true, QuestsDialogController = true, DialogLocker = true, ChooseScreen = true,
    CharacterTutorial = true, Helper = true, CoinCounter = true, Content = true, Explanation = true, ExtraWords = true}

local function dialogOf(path)
    local name = path:match "^Dialogs/(%w+)" or path:match "^RewardScreens/(%w+)"
    return not isNoSight[name] and name or nil
end

-- A tip lifts its card, or what it explains, above the dimmed screen.
local function tipOf(path)
    local name = path:match "^(%w+)/Card$" or path:match "^Helper/(%w+)Button$" or path:match "^CoinCounter/(Shop)Button$"
        or path:match "^ExtraWords/(Bottle)$" or path:match "^Slot/(%u%w+)$"
    return not isNoSight[name] and name or nil
end

function dismiss()
    local met = leave{"MarathonStartDialogController/StartButton", "CustomEventStartDialogController/StartButton"}
    local isPlaying, number = pcall(level)
    lastLevel = isPlaying and mode() == "main" and number or lastLevel
    local sight = {level = lastLevel, names = {}, tips = 0, longestRow = 0,
        place = screen() == "menu" and "cove" or visible "ContinueButton" and "final" or mode()}
    local row = 0
    for _, path in ipairs(met) do
        local dialog, tip = dialogOf(path), tipOf(path)
        sight.names[#sight.names + 1] = dialog or tip
        -- Following a tip opens further dialogs. They do not count as opened by themselves.
        if tip then sight.tips, row = sight.tips + 1, 0 end
        if dialog then row = row + 1 end
        sight.longestRow = math.max(sight.longestRow, row)
    end
    if #sight.names > 0 then sights[#sights + 1] = sight end
    return met
end

function describe(sight)
    return sight.level .. " " .. tostring(sight.place) .. ": " .. table.concat(sight.names, " "):gsub("DialogController", "")
end

-- Plays a level and goes to the next one, with time for everything that opens on the way.
function passCalmly()
    local before = level()
    solve()
    runUntil(function()
        if visible "ContinueButton" then dismiss() end
        pcall(tap, "ContinueButton")
        return level() > before
    end, 30)
    dismiss()
end

-- Checks that there were never two hands at once, that no level has begun with two tips or with a tip after two
-- dialogs, and that the cove has opened at most two dialogs in a row.
function checkOneAtATime(mostTips)
    check(mostHands() <= 1, "two hands at once up to level " .. lastLevel)
    for _, sight in ipairs(sights) do
        local tips = sight.place == "cove" and 0 or sight.tips
        check(tips <= (mostTips or 1) and sight.longestRow + tips <= 2, describe(sight))
    end
end
