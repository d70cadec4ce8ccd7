-- Offers for a video, wherever they are: without a video there is a toast, a video closed early gives nothing, and a
-- watched one gives the goods.
require "way/shop"

local function slot(id, price)
    return {OfferType = {OfferId = id, Type = "Rewarded", Price = price}, Rewards = {Coins = {7}}, UseCount = 1}
end

local offers = {
    ["coins_2/BuyButton"] = function()
        publish("store_bundle_config",
            {{OfferId = "coins_2", Type = "Coins", Containers = {Coins = 7}, PaymentConfig = forVideos(1)}})
        openShop()
    end,
    ["free_coins/BuyButton"] = function()
        publish("store_bundle_config",
            {{OfferId = "free_coins", Type = "Rewarded", Containers = {Coins = 7}, PaymentConfig = forVideos(1)}})
        openShop()
    end,
    ["clip/BuyButton"] = function()
        publish("shop_activities_block_config", {Timer = 24, Slots = {clip = slot("clip", 1)}})
        pause()
        clock "2026-03-03T10:30:00"
        resume()
        run(1)
        dismiss()
        openShop()
    end,
    ["Promotion/BuyButton"] = function()
        publishPromotions(function(list)
            list.InstantSales[1].Containers, list.InstantSales[1].PaymentConfig = {Coins = 7}, forVideos(1)
        end)
        promote "instant"
    end,
    ["Confirmation/BonusButton"] = function()
        local chest = {chest_id = "level_pack", get_bonus_type = "RewardedVideo",
            reward = {{reward_slot_type = "Bonus", slot_config = {Coins = {7}}}}}
        publish("level_completion_reward_config", {LevelPackAmount = 5, RewardConfig = {RewardedVideo = chest, InApp = chest}})
        publish("reward_chest_mechanic_config", {sequence_lenth = 5, confirmation_always_min_count = 1})
        play()
        dismiss()
        solve()
        tapSoon "RewardScreen/CollectButton"
        run(1)
    end,
}

for button, goTo in pairs(offers) do
    shopper(19)
    goTo()
    local before = coins()
    for _, video in ipairs{"none", "closed", "watched"} do
        videos(video)
        run(4)
        tap(button)
        run(0.5)
        check(visible "NotificationDialog" == (video == "none"), button .. " " .. video)
        run(4)
        check(coins() == before + (video == "watched" and 7 or 0), button .. " " .. video)
    end
    publish("promotion_placements_config", "{}")
    dismiss()
    check(#dialogs() == 0 and not visible "RewardScreen", button)
end

-- A reward that comes after the player has left is still paid.
for button, goTo in pairs(offers) do
    shopper(19)
    videos "watched"
    ads{late = {reward = 1.5}}
    goTo()
    run(2)
    local before = coins()
    tap(button)
    run(0.3)
    check(coins() == before, button)
    publish("promotion_placements_config", "{}")
    if not pcall(tap, "Confirmation/CollectButton") then back() end
    run(6)
    dismiss()
    check(coins() == before + 7 and #dialogs() == 0 and not visible "RewardScreen", button)
    for _, shown in ipairs(nodes "CoinCounter") do check(shown == tostring(coins()), button .. " leaves " .. shown) end
end
