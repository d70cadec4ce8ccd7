-- The cloud answers after the cove is drawn, as for whoever is far away: what was published counts from the first moment.
require "way/shop"

cloudDelay(0.5)
comeBack(15, {saved = {_IsWelcomeGiftCollected = 0}})
remote("welcome_gift_coins", "600")
publish("reward_road_config", {CooldawnHours = 24, Steps = {a = {Type = "Free", Rewards = {Coins = {77}}}}})
run(2)

local function gainNextDay(date)
    kill()
    clock(date)
    restart()
    awaitMenu()
    local before = coins()
    dismiss()
    local gift = coins() - before
    before = coins()
    tapSoon "RoadButton"
    run(1.5)
    tapSoon "Step1/Price"
    run(3)
    dismiss()
    return gift .. " " .. coins() - before
end
save("_IsWelcomeGiftCollected", 0)
same(gainNextDay "2026-03-04T12:00:00", "600 77")

-- Withdrawn, it is gone at the start after the next answer.
setDocument("config/values", "{}")
run(2)
same(gainNextDay "2026-03-06T12:00:00", "0 5")
