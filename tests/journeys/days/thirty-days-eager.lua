-- Thirty days of a player who watches videos, buys, leads a team with two friends, plays the tournament, and moves to a
-- second device on day 20. A short run plays three days and moves on the last.
require "way/teams"
require "way/days"

local days = long() and 30 or 3
local movingDay = long() and 20 or 3
local friends = {"Ben", "Cleo"}
-- A request needs five helpers: these three come when the leader has asked.
local neighbours = {"Dora", "Emil", "Finn"}
local device = "first"

local function buyCoins()
    take "ShopButton"
    tapSoon "coins_2/BuyButton"
    tapSoon "PurchaseSheet/PayButton"
    run(4)
    dismiss()
end

local function watchForSpins()
    play()
    dismiss()
    take "RouletteButton"
    while take "VideoSpinButton" do
        runUntil(function() return visible "HelmWheel" and visible "Buttons" end, 20)
    end
    dismiss()
    toCove()
end

local function foundTeam()
    signIn "Ada"
    go "TeamsButton"
    go "TeamsTutorialDialogController/CloseButton"
    found "Otters"
    leaveScreen()
    for _, names in ipairs{friends, neighbours} do
        for _, name in ipairs(names) do
            newPlayer(name, {levels = 40})
            go "TeamsButton"
            findTeam "Otters"
            check(team() == "Otters")
            kill()
        end
    end
    player(device)
end

-- Helps everybody, one after the other: nothing can be tapped while the coins fly.
local function helpAll()
    repeat runUntil(function() return not locked() end) until not take "HelpButton"
end

local function visitTeam(asks)
    go "TeamsButton"
    if asks then take "RequestButton" end
    helpAll()
    leaveScreen()
end

local function hasAsked()
    for _, entry in pairs(document("teams/Otters").Chat) do
        if entry.Type == 2 and entry.MemberId == userId() then return true end
    end
end

-- Returns whether the leader's request was filled and has brought its sea horse.
local function meetTeam()
    visitTeam(true)
    local isWaiting = hasAsked()
    for _, names in ipairs{friends, isWaiting and neighbours or {}} do
        for _, name in ipairs(names) do
            player(name)
            comeToTeam()
            visitTeam(names == friends)
            kill()
        end
    end
    player(device)
    go "TeamsButton"
    local before = items "Hint1"
    if isWaiting then take "WithdrawButton" end
    helpAll()
    leaveScreen()
    check(items "Hint1" == before + (isWaiting and 1 or 0) and not hasAsked(), "the request was not filled")
    return isWaiting
end

local function moveToTablet()
    saveToCloud()
    run(3)
    closeBooks "before the move"
    local before, levels = belongings(), levelsPassed()
    kill()
    device = "tablet"
    player(device, {size = "1536x2048"})
    reach(1)
    check(cloudSave("Ada account", "sand and salt"))
    run(2)
    check(belongings() == before and levelsPassed() == levels, belongings() .. " instead of " .. before)
    restart()
    openBooks()
    awaitMenu()
    dismiss()
    check(team() == "Otters")
end

start{date = dayAt(1), server = true}
ads{fill = {interstitial = 1, banner = 1}}
reach(1)
local filled = 0
for day = 1, days do
    if day == movingDay then moveToTablet() end
    videos "watched"
    playDay()
    watchForSpins()
    if day % 7 == 1 then buyCoins() end
    if day == 2 then foundTeam() end
    if day >= 2 and meetTeam() then filled = filled + 1 end
    check(day < 3 or tournament().place, "day " .. day .. ": " .. tournament().state)
    comeAgainAt(dayAt(day + 1))
end
check(filled >= (long() and 5 or 1), "only " .. filled .. " requests were filled")
