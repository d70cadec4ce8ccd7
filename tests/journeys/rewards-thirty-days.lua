-- Thirty days of a player who plays 15 levels a day with one extra word each and takes all that is free, but pays
-- nothing and watches no video: 150 to 200 coins' worth a day. Without the many seeds it is the first day only.
require "way/veteran"

-- Spins are used up on the day, and count by what they win.
local worth = {coins_change = 1, items_change_Hint1 = 35, items_change_Hint2 = 70, items_change_Hint3 = 100}
local sources = {"reward_chest_level", "reward_chest_extra_words", "reward_chest_aquarium", "calendar_reward",
    "reward_chest_month", "roulette", "reward_chest_gift", "reward_road", "activit"}
local gains = {}

local function countGains()
    for event, each in pairs(worth) do
        for _, change in ipairs(reports(event)) do
            local name = "other: " .. change.source
            for _, source in ipairs(sources) do
                if change.source:lower():find(source, 1, true) then name = source end
            end
            gains[name] = (gains[name] or 0) + math.max(change.delta, 0) * each
        end
    end
end

local function take(name)
    if not visible(name) or not pcall(tap, name) then return false end
    run(1.5)
    return true
end

local function playLevel()
    local word = level() > 4 and extra()
    if word then
        swipe(word)
        run(1)
        dismiss()
    end
    if visible "Bottle" and text "ExtraWords/Chip" == "Take" then
        take "Bottle"
        take "ExtraWords.Take"
        dismiss()
    end
    reach(level() + 1)
end

local function turnHelm()
    if not take "RouletteButton" then return end
    while take "SpinButton" do
        runUntil(function() return visible "HelmWheel" and visible "Buttons" end)
    end
    dismiss()
end

local function visitCove()
    tapSoon "BackButton"
    dismiss()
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

    tab "Aquariums"
    dismiss()
    repeat
        local before = shells()
        if take "DecorateButton" then take "Offer1/Price" end
        run(3)
        dismiss()
    until shells() == before
end

local days = long() and 30 or 1
start{date = "2026-03-01T10:00:00"}
reach(1)
for day = 1, days do
    for _ = 1, 15 do playLevel() end
    turnHelm()
    visitCove()
    countGains()

    kill()
    -- A little later each day, so that what lasts 24 hours has ended.
    clock(string.format("2026-03-%02dT%02d:%02d:00", day + 1, 10 + day // 3, day % 3 * 20))
    restart()
    awaitMenu()
    dismiss()
    play()
    dismiss()
end

local sum = 0
for _, source in ipairs(sources) do sum = sum + (gains[source] or 0) end
for name, gain in pairs(gains) do log(string.format("%s: %.1f a day", name, gain / days)) end
log(string.format("together: %.1f a day", sum / days))
check(sum > 0 and (not long() or sum / days >= 150 and sum / days <= 200))
