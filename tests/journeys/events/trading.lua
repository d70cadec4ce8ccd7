-- The season's trading from the invitation to the closed market.
require "way/events"

local Invitation = "CustomEventStartDialogController"

local function look(name)
    check(#faults() == 0, name .. ": " .. table.concat(faults(), ", "))
    picture(name .. ".png")
end

local function closeMarket()
    tapSoon(Market .. "/CloseButton")
    run(1)
end

-- Here every week has trading. This one ends on Wednesday at 22:00.
local function meetTrading(language, isCovered)
    comeBack(33, {date = "2026-10-05T10:00:00", language = language})
    remote("event_machine_config", [[{"version":"9.0.0","config":{"weeks_cycle":1,"events":{"CustomEventHalloween":{
        "type":"Cyclical","mechanic_type":"Event","event_time":60,"event_post_duration_hours":30,
        "event_start_day_cyclical":[1,2],"event_show_week_cyclical":[1],"event_show_month":[10]}}}}]])
    if isCovered then
        local tiers, chest = '{"tier_1":25,"tier_2":25,"tier_3":25,"tier_4":25}', '{"reward":[{"slot_config":{"Coins":[5]}}]}'
        remote("custom_event_config", (([[{"version":"9.0.0","config":{"GameplayConfig":{"event_element_word_count":1,
            "event_every_word":2,"is_hide_rewards_on_board":true,"spawn_probabilities":@},"TradeConfig":{
            "max_items_in_recipe_count":4,"initial_trade_values":@,"trade_steps":@,"slot_spawn_probabilities":@,
            "recipe_rewards":{"wooden":&,"silver":&,"golden":&,"ruby":&}}}}]]):gsub("[@&]", {["@"] = tiers, ["&"] = chest})))
    end
    run(2)
    dismiss()
    play()
    await(Invitation)
end

meetTrading "en"
look "invitation"
-- A touch that was meant for the level just when the invitation appears does not decline it.
drag("ShuffleButton", "ShuffleButton")
run(1)
check(visible(Invitation), "the touch has declined the invitation")
tapSoon "StartButton"
-- The explanation comes only once, so a touch that was meant for the market does not take it away.
runUntil(function() return visible(Market .. "/Explanation") end)
run(0.2)
press "Explanation"
await(Market)
release()
run(1)
check(visible(Market .. "/Explanation"), "the touch has closed the explanation")
look "explanation"
tapSoon "Explanation"
closeMarket()
dismiss()

-- Keepsakes stay on the board after a restart. Collected ones count at once, whatever happens while they fly.
local slots, placed = markedSlots(), #marks()
check(placed > 0 and marks()[1] == "CustomEvent")
restart()
awaitMenu()
enterLevel()
check(markedSlots() == slots and #nodes "Keepsake" == placed - keepsakes())
look "level"
swipe(markPlaces()[1].word)
frame()
local collected = keepsakes()
check(collected > 0)
reopen()
check(keepsakes() == collected)
finishLevel()
check(keepsakes() == placed)

-- A trade is paid once, even if the game is killed while its chest is on the screen.
giveKeepsakes(30)
restart()
awaitMenu()
run(2)
dismiss()
tapSoon "TradeButton"
await(Market)
look "offers"
local coinsBefore, owned = coins(), keepsakes()
tapSoon "AcceptButton"
frame()
restart()
awaitMenu()
run(2)
dismiss()
check(coins() == coinsBefore + 10 and keepsakes() == owned - 5 and text "TradeButton/Badge" == "3")

tapSoon "TradeButton"
await(Market)
trade()
check(#nodes "Offer" == 3 and coins() == coinsBefore + 20)

-- After the end a completed offer can still be taken, and no new one comes.
returnAt "2026-10-08T08:00:00"
dismiss()
tapSoon "TradeButton"
await(Market)
check(visible(Market .. "/Closed"))
coinsBefore = coins()
trade()
check(#nodes "Offer" == 2 and coins() == coinsBefore + 15)
look "closed"
local lastCall = text(Market .. "/Closed")
trade()
check(text(Market .. "/Closed") == lastCall)
trade()
check(text(Market .. "/Closed") ~= lastCall, "the last call goes on although nothing is left")
returnAt "2026-10-10T08:00:00"
check(keepsakes() == 0 and not visible "TradeButton")

-- After "Not now" there are no keepsakes, but the player can still join in the cove.
meetTrading "de"
look "invitation-de"
tapSoon "SkipButton"
run(1)
check(#dialogs() == 0 and #nodes "Keepsake" == 0)
restart()
awaitMenu()
run(2)
dismiss()
tapSoon "TradeButton"
tapSoon "StartButton"
await(Market)
check(#nodes "Keepsake" > 0)
-- Whoever closes the market with its explanation, and opens it again at once, does not see the explanation fade.
back()
tapSoon "TradeButton"
check(not visible(Market .. "/Explanation"), "the last explanation is still there")
run(1)
dismiss()

-- The time runs out in the middle of a level: the final screen shows the closed market, and shows it again if the game
-- is killed.
meetTrading("ru", true)
look "invitation-ru"
tapSoon "StartButton"
await(Market)
tapSoon "Explanation"
closeMarket()
dismiss()
look "covered"
swipe(markPlaces()[1].word)
run(4)
check(keepsakes() == 1)
giveKeepsakes(9)
clock "2026-10-08T08:00:00"
for visit = 1, 2 do
    if visit == 2 then reopen() end
    solve()
    runUntil(function()
        if visible(Market .. "/Closed") then return true end
        if visible "RewardScreen/CollectButton" then tap "RewardScreen/CollectButton" end
    end, 40)
    run(1)
end
look "closed-ru"
-- The market opens by itself only once, so a touch that was meant for the final screen must not close it before the
-- last trades.
drag("Goods/Shells", "Goods/Shells")
run(1)
check(visible(Market), "the touch has closed the last trades")
closeMarket()
runUntil(function() return visible "ContinueButton" end)

-- The time runs out while the market is open in the cove. It comes back closed, or not at all if the event has
-- finished.
for _, case in ipairs{{"2026-10-08T08:00:00", true}, {"2026-10-10T08:00:00", false}} do
    meetTrading "en"
    tapSoon "StartButton"
    await(Market)
    tapSoon "Explanation"
    closeMarket()
    dismiss()
    returnAt "2026-10-07T21:00:00"
    dismiss()
    tapSoon "TradeButton"
    await(Market)
    pause()
    clock(case[1])
    resume()
    run(3)
    check(visible(Market) == case[2] and visible(Market .. "/Closed") == case[2], case[1])
    dismiss()
end
