#pragma once

#include "cloud/database/Transaction.h"

// The records that the games' BI clients post.
namespace Cloud
{
struct Report
{
    std::string IdHash;
    std::string Text;
};

// One record or an array, packed or plain. What can never succeed is a bad request. The counter hears of the bytes that
// were unpacked, also in vain.
std::vector<Report> ReadReports(const std::string& body, const std::function<void(size_t)>& countUnpacked);
// Answers how many were not known yet.
int StoreReports(Transaction& transaction, const std::vector<Report>& reports);
// In the order of their arrival.
void ForEachReport(Transaction& transaction, const std::function<void(const std::string& record)>& visit);
// Keeps those of 30 days, and only the newest million within 1 GB.
void ForgetOldReports(const Transact& transact);
}
