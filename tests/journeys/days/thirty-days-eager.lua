-- Thirty days of a player who watches videos, buys, leads a team of three, plays the tournament, and moves to a second
-- device on day 20. A short run plays three days and moves on the last.
require "way/teams"
require "way/days"

local days = long() and 30 or 3
local movingDay = long() and 20 or 3
local friends = {"Ben", "Cleo"}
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
    for _, name in ipairs(friends) do
        newPlayer(name, {levels = 40})
        go "TeamsButton"
        findTeam "Otters"
        check(team() == "Otters")
        kill()
    end
    player(device)
end

-- Two friends cannot fill a request, but every help earns coins.
local function askAndHelp()
    go "TeamsButton"
    local helps = 0
    local function visit()
        take "RequestButton"
        while take "HelpButton" do helps = helps + 1 end
        leaveScreen()
    end
    visit()
    for _, name in ipairs(friends) do
        player(name)
        comeAgain()
        go "TeamsButton"
        visit()
        kill()
    end
    player(device)
    go "TeamsButton"
    visit()
    return helps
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
for day = 1, days do
    if day == movingDay then moveToTablet() end
    videos "watched"
    playDay()
    watchForSpins()
    if day % 7 == 1 then buyCoins() end
    if day == 2 then foundTeam() end
    if day >= 2 then check(askAndHelp() >= 5 or day > 2) end
    check(day < 3 or tournament().place, "day " .. day .. ": " .. tournament().state)
    comeAgainAt(dayAt(day + 1))
end
