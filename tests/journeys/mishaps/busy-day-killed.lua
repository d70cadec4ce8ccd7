-- One busy day is played again for each of its frames that saves, and the game is killed after that frame. A player who
-- comes back and collects the rest then has the same as an undisturbed one, except for random prizes drawn after the
-- kill. A short run kills once.
require "way/busy"

local fatalMoment, incomes
local Killed = {}

local function dieIfDue()
    if fatalMoment and moments() >= fatalMoment then error(Killed) end
end

-- All waiting is done frame by frame, so that the kill comes at the right moment.
local function killable(word)
    return function(...)
        word(...)
        dieIfDue()
    end
end
local step, leave = killable(frame), killable(dismiss)

local function wait(seconds, condition)
    for _ = 1, seconds * 60 do
        if condition and condition() then return true end
        step()
    end
end

local function take(name, seconds)
    local isTaken = wait(3, function() return visible(name) and pcall(tap, name) end)
    dieIfDue()
    if isTaken then wait(seconds or 1.5) end
    return isTaken
end

local function income(pattern)
    local sum = 0
    for _, changes in ipairs{incomes, reports "coins_change"} do
        for _, change in ipairs(changes) do sum = sum + (change.source:find(pattern) and change.delta or 0) end
    end
    return sum
end

local function playDay()
    videos "watched"
    wait(10, function() return not visible "Splash" and screen() == "menu" end)
    wait(5)
    leave()

    take "TeamsButton"
    take "HelpButton"
    leave()
    wait(1.5)

    take "NavBar/Tournament"
    leave()
    if take("PrizeButton", 3) then take "RewardScreen/CollectButton" end
    leave()
    take "NavBar/Main"
    leave()

    take "ShopButton"
    if not ledger():find "finished" then
        take("coins_2/BuyButton", 0)
        take("PayButton", 4)
    end
    if income "coins_shop_rewarded" == 0 then take("free_coins/BuyButton", 4) end
    leave()

    take "PlayButton"
    leave()
    -- If the kill has prevented the chest, it comes after the next level.
    for _ = level(), 36 do
        while #words() > 0 do
            killable(swipe)(words()[1])
            wait(1)
            if #words() > 0 then leave() end
        end
        wait(6)
        take "RewardScreen/CollectButton"
        leave()
        take("ContinueButton", 3)
        leave()
    end
    local reached = level()
    take "BackButton"
    leave()

    take("MarathonButton", 5)
    leave()
    take "QuestsButton"
    take "a03/TakeButton"
    leave()
    wait(3)

    local request = document("teams/Gulls").Chat[chatKey(1)].HelpRequest
    local drawn = income "reward_chest_level" + income "star_word"
    -- A kill ends a combo, as leaving the level does, so the points of the words are subtracted from those of the
    -- marathon.
    local marathon = saved "_MarathonCurrentScore" - saved "_ProgressRatingScore"
    return table.concat({coins() - drawn, belongings():match " (.*)", shells(), reached, ledger(),
        saved "_RewardSequenceIndex", saved "_CalendarLongProgress", marathon, quest "a03".step,
        request.Current, tournament().league}, "; ")
end

local function begin(moment)
    fatalMoment, incomes = nil, {}
    prepareBusyDay()
    restart()
    keepMoments(1)
    fatalMoment = moment
end

begin()
local due = playDay()
local count = moments()
log(count .. " frames save: " .. due)
for moment = long() and 1 or count // 4, long() and count or count // 4 do
    begin(moment)
    local isOver, why = pcall(playDay)
    check(isOver or why == Killed, tostring(why))
    fatalMoment, incomes = nil, reports "coins_change"
    kill()
    restart()
    local here = playDay()
    check(here == due, "killed at moment " .. moment .. ": " .. here .. " instead of " .. due)
end
