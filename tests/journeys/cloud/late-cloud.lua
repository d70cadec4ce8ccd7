-- The cloud answers only after the cove is drawn, as over a slow line. Published values still apply from the first
-- moment.
require "way/shop"

cloudDelay(0.5)
comeBack(9, {saved = {_IsWelcomeGiftCollected = 0}})
remote("welcome_gift_coins", "600")
run(2)
kill()
restart()
awaitMenu()
local before = coins()
for _ = 1, 4 do
    dismiss()
    run(1)
end
same(coins() - before, 600)

local function takeRoadStep(date)
    kill()
    clock(date)
    restart()
    awaitMenu()
    dismiss()
    before = coins()
    tapSoon "RoadButton"
    run(1.5)
    tapSoon "Step1/Price"
    run(3)
    return coins() - before
end
comeBack(20)
dismiss()
publish("reward_road_config", {CooldawnHours = 24, Steps = {a = {Type = "Free", Rewards = {Coins = {77}}}}})
run(2)
same(takeRoadStep "2026-03-04T12:00:00", 77)

-- A value that is withdrawn no longer applies at the start after the next answer.
setDocument("config/values", "{}")
run(2)
same(takeRoadStep "2026-03-06T12:00:00", 10)
