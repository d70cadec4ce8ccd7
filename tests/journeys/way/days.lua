-- A player who comes every day and takes everything that is free. The journey keeps accounts of what that brings.
require "way/daily"
require "way/dive"
require "way/sights"

local seen = {}

-- Takes a picture of what the player sees for the first time.
local function notice(name)
    if seen[name] then return end
    seen[name] = true
    check(#faults() == 0, name .. ": " .. table.concat(faults(), " | "))
    if long() then picture(name .. ".png") end
end

function take(name)
    if not visible(name) or not pcall(tap, name) then return false end
    run(1.5)
    notice((name:gsub("%W", "-")))
    return true
end

-- Gains are counted in letters; a letter costs 35 coins. Spins are used up on the same day, so only their prizes count.
local worth = {Coins = 1 / 35, Hint1 = 1, Hint2 = 2, Hint3 = 100 / 35, Hint4 = 0, FreeSpin = 0, PurchaseSpin = 0}
gains = {}
local owned = {}

local function amountOf(goods) return goods == "Coins" and coins() or items(goods) end
local function changesOf(goods) return reports(goods == "Coins" and "coins_change" or "items_change_" .. goods) end

-- Checks that everything the player has gained or lost in this run was reported, and adds up the gains by their source.
function closeBooks(when)
    for goods, each in pairs(worth) do
        local sum = owned[goods] or 0
        for _, change in ipairs(changesOf(goods)) do
            sum = sum + change.delta
            local source = change.source:gsub("_?%d+", "")
            gains[source] = (gains[source] or 0) + math.max(change.delta, 0) * each
        end
        check(amountOf(goods) == sum, when .. ": " .. amountOf(goods) .. " " .. goods .. ", but " .. sum .. " reported")
        owned[goods] = amountOf(goods)
    end
    check(shells() == (property "aq_shells" or shells()), when .. ": the shells differ from those reported")
end

-- After a save was restored, the accounts start over with what the player owns.
function openBooks()
    runUntil(function() return not visible "Splash" and screen() end)
    for goods in pairs(worth) do
        owned[goods] = amountOf(goods)
        for _, change in ipairs(changesOf(goods)) do owned[goods] = owned[goods] - change.delta end
    end
end

-- The game is killed, and the player comes back at this date.
function comeAgainAt(date)
    frame()
    closeBooks(date)
    kill()
    clock(date)
    restart()
    runUntil(function() return not visible "Splash" and screen() end)
    dismiss()
end

function playLevel()
    local word = level() > 2 and extra()
    if word then
        swipe(word)
        run(1)
        dismiss()
    end
    if visible "Bottle" and text "ExtraWords/Chip" == "Collect" then
        take "Bottle"
        take "ExtraWords.Take"
        dismiss()
    end
    reach(level() + 1)
end

function turnHelm()
    if not take "RouletteButton" then return end
    while take "SpinButton" do
        runUntil(function() return visible "HelmWheel" and visible "Buttons" end)
    end
    dismiss()
end

function toCove()
    if screen() == "level" then tapSoon "BackButton" end
    dismiss()
    tapSoon "NavBar/Main"
    dismiss()
end

local function visitRoadAndShop()
    if take "RoadButton" then
        for step = 1, 2 do
            take("Step" .. step .. "/Price")
            run(3)
        end
        dismiss()
    end
    take "ShopButton"
    for _, gift in ipairs{"gift_bottle", "gift_shell", "gift_chest"} do
        if take(gift .. "/BuyButton") then
            tapSoon "RewardScreen/CollectButton"
            run(4)
        end
    end
    take "activity_free/BuyButton"
    dismiss()
end

local function decorateAquarium()
    tab "Aquariums"
    dismiss()
    repeat
        local before = shells()
        if take "DecorateButton" then take "Offer1/Price" end
        run(3)
        dismiss()
    until shells() == before
    toCove()
end

local function collectPrizes()
    for _, button in ipairs{"MarathonButton", "ContestButton", "TradeButton"} do
        if take(button) then
            run(4)
            while take "Offer/AcceptButton" and pcall(tapSoon, "RewardScreen/CollectButton") do run(5) end
            dismiss()
        end
    end
    -- The list scrolls to a waiting reward each time it is opened.
    for _ = 1, 8 do
        if not visible "QuestsButton/Badge" or not take "QuestsButton" then break end
        take "QuestsDialogController/TakeButton"
        run(2)
        dismiss()
    end
    check(not visible "QuestsButton/Badge")
end

function visitCove()
    toCove()
    visitRoadAndShop()
    decorateAquarium()
    collectPrizes()
end

-- One pack, which uses up the energy and leads back to the map.
local function dive()
    toMap()
    dismiss()
    startDiveLevel()
    repeat
        solveCrossword()
        dismiss()
        tapSoon "DiveFinalScreen/ContinueButton"
        run(2)
        dismiss()
    until screen() == "menu"
    awaitMark()
    toCove()
end

-- Plays fifteen levels, or this many, turns the helm, plays the daily level and six dives unless told otherwise, and
-- collects everything in the cove.
function playDay(levels, staysDry)
    play()
    dismiss()
    for _ = 1, levels or 15 do playLevel() end
    turnHelm()
    local done = level() - 1
    toCove()
    if done >= 14 then playToday() end
    toCove()
    if done >= 20 and not staysDry then dive() end
    visitCove()
end

function dayAt(day, time) return ("2026-03-%02dT%s:00"):format(day, time or "10:00") end
