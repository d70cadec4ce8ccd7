-- Whatever prevents the payment of a purchase, nothing is credited, and every screen that sells something still works
-- and can be closed.
require "way/sellers"

local withdrawn = {coins_2 = 0, no_ads_bonus = 0, reward_road = 0, money_box_1 = 0, roulette_spins = 0, level_pack_extra = 0}
local troubles = {
    {store = {ready = false}},
    {store = {sell = withdrawn}},
    {answers = {"CancelButton", "DeclineButton"}},
    {isOffline = true},
}

local function clicks()
    return reported "store_start_buy_product" + reported "store_start_buy_sale_product"
end

for _, trouble in ipairs(troubles) do
    beginAtSellers()
    store(trouble.store or {})
    comeAgain()
    dismiss()
    for _, seller in ipairs(sellers) do
        -- Only the road offers a purchase without a connection.
        local isStopped = trouble.isOffline and seller.button ~= "Step1"
        local expected = clicks() + (isStopped and 0 or 2)
        for attempt = 1, 2 do
            if attempt == 1 or seller.closesItself and not isStopped then seller.open() end
            online(not trouble.isOffline)
            run(1)
            local before = belongings()
            tapSoon(seller.button)
            if not trouble.store and not isStopped then
                tapSoon(trouble.answers and trouble.answers[attempt] or "CancelButton")
            end
            run(1)
            check(not covered() and belongings() == before, seller.button)
        end
        same(clicks(), expected)
        online(true)
        publish("promotion_placements_config", "{}")
        dismiss()
        check(#dialogs() == 0 and not visible "RewardScreen", seller.button)
    end
    same(ledger(), "")
end
